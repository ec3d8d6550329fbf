namespace Auton.Game;

/// <summary>What a prompt of a main phase offers.</summary>
public sealed class MainPhase
{
    public List<ClientCard> SummonableCards { get; } = [];
    public List<ClientCard> SpecialSummonableCards { get; } = [];
    public List<ClientCard> ReposableCards { get; } = [];
    public List<ClientCard> MonsterSetableCards { get; } = [];
    public List<ClientCard> SpellSetableCards { get; } = [];

    /// <summary>One entry an effect; a card with two effects stands here twice.</summary>
    public List<ClientCard> ActivableCards { get; } = [];

    /// <summary>The description of each entry of <see cref="ActivableCards"/>.</summary>
    public List<int> ActivableDescs { get; } = [];

    public bool CanBattlePhase { get; set; }
    public bool CanEndPhase { get; set; }
}
