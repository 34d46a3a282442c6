interface Follower {
  path: string;
  tell: () => void;
}

/** Who follows which path. Everybody is told the present state at once and whenever their path is concerned. */
export class Followers {
  private readonly all = new Set<Follower>();

  add(path: string, tell: () => void): () => void {
    const follower = { path, tell };
    this.all.add(follower);
    tell();
    return () => void this.all.delete(follower);
  }

  tell(isConcerned: (path: string) => boolean = () => true): void {
    for (const follower of [...this.all]) if (isConcerned(follower.path)) follower.tell();
  }
}
