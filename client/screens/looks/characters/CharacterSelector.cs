namespace Corvane3.UI;

/// <summary>The screen on which the player chooses the character who speaks for each seat.</summary>
public sealed class CharacterSelector : ChooserServant
{
    public enum Condition { Duel, Watch, Replay }

    private Condition editedContext;

    public static Characters characters => Game.Assets.Duelists;

    public static Condition condition => Game.character.editedContext;

    public override int Depth => 3;

    public void SwitchCondition(Condition context) => editedContext = context;
}
