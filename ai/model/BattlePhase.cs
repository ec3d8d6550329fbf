namespace Auton.Game;

/// <summary>What a prompt of a battle phase offers.</summary>
public sealed class BattlePhase
{
    public List<ClientCard> AttackableCards { get; } = [];

    /// <summary>One entry an effect.</summary>
    public List<ClientCard> ActivableCards { get; } = [];

    /// <summary>The description of each entry of <see cref="ActivableCards"/>.</summary>
    public List<int> ActivableDescs { get; } = [];

    public bool CanMainPhaseTwo { get; set; }
    public bool CanEndPhase { get; set; }
}
