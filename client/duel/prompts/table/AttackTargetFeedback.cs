using Corvane3.Engine.Scene;

namespace Corvane3.Duel;

/// <summary>Tells a player who drags an attack which targets the engine has refused, and from then on which it allows.</summary>
public sealed class AttackTargetFeedback(Node parent)
{
    private readonly Dictionary<GameCard, HashSet<GameCard>> legalTargets = [];
    private Node? highlight;
    private GameCard? highlighted;
    private AttackTargetFlash? flash;

    public void Remember(GameCard attacker, IEnumerable<GameCard> selection) => legalTargets[attacker] = [.. selection];

    public bool Knows(GameCard attacker) => legalTargets.ContainsKey(attacker);

    public bool IsLegal(GameCard attacker, GameCard target) => legalTargets.GetValueOrDefault(attacker)?.Contains(target) == true;

    public void Forget()
    {
        legalTargets.Clear();
        HideHover();
    }

    public void ShowHover(GameCard attacker, GameCard? target)
    {
        if (target == highlighted) return;
        HideHover();
        if (target is null || !Knows(attacker)) return;
        (highlighted, highlight) = (target, DuelEffects.Make(IsLegal(attacker, target) ? "fxp_HL_Select_card_Push_001" : "AttackTargetRefused", parent));
        (highlight.Transform.Position, highlight.Transform.Angles) = (CardGeometry.GetCardPosition(target.p), CardGeometry.GetEffectRotaion(target.p));
    }

    public void HideHover()
    {
        highlight?.Destroy();
        (highlight, highlighted) = (null, null);
    }

    public void FlashRejected(GameCard target, bool canReturnToBattleCommand)
    {
        if (flash.Alive()) flash.Dismiss();
        var text = Loc.Text("Not a valid target") + (canReturnToBattleCommand ? "" : "\n" + Loc.Text("Pick another target"));
        flash = AttackTargetFlash.Spawn(parent, CardGeometry.GetCardPosition(target.p), text);
    }
}
