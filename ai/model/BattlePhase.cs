namespace Auton.Game;

/// <summary>The actions that a battle phase prompt offers.</summary>
public sealed class BattlePhase
{
    public List<ClientCard> AttackableCards { get; } = [];

    /// <summary>The cards that can be activated, with one entry for each effect.</summary>
    public List<ClientCard> ActivableCards { get; } = [];

    /// <summary>The text id of each entry of <see cref="ActivableCards"/>.</summary>
    public List<int> ActivableDescs { get; } = [];

    public bool CanMainPhaseTwo { get; set; }
    public bool CanEndPhase { get; set; }
}
