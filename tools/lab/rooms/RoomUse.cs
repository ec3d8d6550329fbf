namespace Corvane3.Tools.Lab.Rooms;

/// <summary>A name in one room of a floor that another room declares.</summary>
public sealed record RoomUse(string From, string To, string Name, string File, int Line)
{
    public override string ToString() => $"{From} uses {To}: {Name} in {File}:{Line}";
}
