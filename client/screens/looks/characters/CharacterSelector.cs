namespace Corvane3.UI;

/// <summary>The screen on which the player chooses the character who speaks for each seat.</summary>
public sealed class CharacterSelector : ChooserServant
{
    /// <summary>The id that is stored while the seat's own character speaks.</summary>
    public const string WhoeverPlays = "";

    public enum Condition { Duel, Watch, Replay }

    private Condition editedContext;

    public static Characters characters => Game.Assets.Duelists;

    public static Condition condition => Game.character.editedContext;

    /// <summary>The mode whose options are edited.</summary>
    internal static DuelMode Mode => (DuelMode)condition;

    public override int Depth => 3;

    public static string NameOf(string id) => id == WhoeverPlays ? Loc.Text("Whoever plays") : characters.GetName(id);

    public void SwitchCondition(Condition context) => editedContext = context;
}
