using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

/// <summary>Common questions of executors about the duel. It changes nothing.</summary>
public sealed partial class AIUtil(Duel duel)
{
    public Duel Duel { get; } = duel;
    public ClientField Bot { get; } = duel.Fields[0];
    public ClientField Enemy { get; } = duel.Fields[1];

    /// <summary>The id of a card's text number <paramref name="option"/>, as prompts name an effect.</summary>
    public static int GetStringId(int id, int option) => id * 16 + option;

    public bool IsTurn1OrMain2() => Duel.Turn == 1 || Duel.Phase == DuelPhase.Main2;

    /// <summary>The card in a pendulum zone, 0 for the left and 1 for the right. The newer rules use the outer spell zones for them.</summary>
    public ClientCard? GetPZone(int player, int id) =>
        Duel.Fields[player].SpellZone[Duel.IsNewRule ? id * 4 : id + 6];

    /// <summary>The player's pendulum scales, the left one first. Other cards in these zones are no scales.</summary>
    public List<ClientCard> GetScales(int player) =>
        [.. new[] { GetPZone(player, 0), GetPZone(player, 1) }.OfType<ClientCard>().Where(card => card.Type == (CardType.Pendulum | CardType.Spell))];

    /// <summary>The card of the last link of the open chain, or null.</summary>
    public ClientCard? GetLastChainCard() => Duel.CurrentChain.LastOrDefault();

    public bool IsChainTarget(ClientCard card) => Duel.ChainTargets.Contains(card);

    public bool IsChainTargetOnly(ClientCard card) => Duel.ChainTargetOnly.Count == 1 && Duel.ChainTargetOnly[0] == card;

    public bool ChainContainsCard(int id) => Duel.CurrentChain.Exists(card => card.IsCode(id));

    public bool ChainContainsCard(int[] ids) => Duel.CurrentChain.Exists(card => card.IsCode(ids));

    public int ChainCountPlayer(int player) => Duel.CurrentChain.Count(card => card.Controller == player);

    public bool ChainContainPlayer(int player) => Duel.CurrentChain.Exists(card => card.Controller == player);

    public bool HasChainedTrap(int player) => Duel.CurrentChain.Exists(card => card.Controller == player && card.IsTrap());
}
