namespace Auton.Game;

/// <summary>The actions that a main phase prompt offers.</summary>
public sealed class MainPhase
{
    public List<ClientCard> SummonableCards { get; } = [];
    public List<ClientCard> SpecialSummonableCards { get; } = [];
    public List<ClientCard> ReposableCards { get; } = [];
    public List<ClientCard> MonsterSetableCards { get; } = [];
    public List<ClientCard> SpellSetableCards { get; } = [];

    /// <summary>The cards that can be activated, with one entry for each effect; a card with two effects is listed twice.</summary>
    public List<ClientCard> ActivableCards { get; } = [];

    /// <summary>The text id of each entry of <see cref="ActivableCards"/>.</summary>
    public List<int> ActivableDescs { get; } = [];

    public bool CanBattlePhase { get; set; }
    public bool CanEndPhase { get; set; }
}
