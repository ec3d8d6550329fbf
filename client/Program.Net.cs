namespace Corvane3;

public sealed partial class Program
{
    private DuelLink? link;

    /// <summary>The duel connection and what belongs to it. Needs the room screen.</summary>
    public DuelLink Link => link ??= new DuelLink(room);
}
