namespace Corvane3.Rules;

/// <summary>Which cards of a hand a viewer could name who remembers where every seen card went.</summary>
internal sealed class KnownHand
{
    private readonly List<bool> isSeen = [];

    public void Draw(bool isSeen) => this.isSeen.Add(isSeen);

    public void Enter(int index, bool isSeen) => this.isSeen.Insert(Math.Min(index, this.isSeen.Count), isSeen);

    public void See(int index)
    {
        if (index < isSeen.Count) isSeen[index] = true;
    }

    /// <summary>True if the viewer knew any card of the hand, and so learns something about the one that leaves.</summary>
    public bool Leave(int index)
    {
        var couldTell = isSeen.Contains(true);
        if (index < isSeen.Count) isSeen.RemoveAt(index);
        return couldTell;
    }

    public void Forget(int count)
    {
        isSeen.Clear();
        for (; count > 0; count--) isSeen.Add(false);
    }
}
