using Corvane3.Duel;
using Corvane3;

namespace Kestrel.Sandbox;

/// <summary>Names the two seats of a sandbox duel.</summary>
internal static class SandboxDuelHud
{
    private const string LocalName = "YOU", OpponentName = "OPPONENT", NoPartner = "---";

    /// <summary>Sets the players' names. Call it before the first message, which uses them.</summary>
    public static void Apply(DuelSetup setup)
    {
        setup.name_0 = setup.name_0_c = Loc.Text(LocalName);
        setup.name_1 = setup.name_1_c = Loc.Text(OpponentName);
        setup.name_0_tag = setup.name_1_tag = NoPartner;
        setup.currentPuzzle = null; // a win here solves no puzzle
    }
}
