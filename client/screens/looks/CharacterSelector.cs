namespace Corvane3.UI;

/// <summary>Who speaks for the players.</summary>
public sealed class CharacterSelector() : UnbuiltServant("角色", "Characters")
{
    public override int Depth => 3;
}
