using System.Text.Json.Nodes;
using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

internal sealed partial class BotJournal
{
    private readonly SortedSet<int> offered = [];
    private readonly HashSet<(int Code, int Turn)> flipHeldLogged = [];

    /// <summary>The details of a summon that is logged when its card arrives.</summary>
    private (string Kind, int CardId, float? Score, string? Why)? pendingSummon;

    private string? pendingPositionWhy;
    private JsonObject? rejectedSummon;

    public void Offered(IEnumerable<ClientCard> cards) => offered.UnionWith(cards.Where(card => card.IsOurs() && card.Id != 0).Select(card => card.Id));

    public void PendingSummon(string kind, ClientCard card, float? score, string? why) => pendingSummon = (kind, card.Id, score, why);

    public void ExplainPosition(string why) => pendingPositionWhy = why;

    public void RejectedSummon(SmartExecutor.Candidate best) =>
        rejectedSummon = Named(best.Card, new() { ["score"] = JScore(best.Score), ["why"] = best.Why, ["atk"] = JAtk(best.Card), ["def"] = JDef(best.Card) });

    public void Set(ClientCard card, string why) => Write("set", card, new() { ["cardType"] = CardTypeWord(card), ["score"] = null, ["why"] = why });

    public void Repos(ClientCard card, string why) =>
        Write("repos", card, new() { ["from"] = PositionWord(card.Position), ["to"] = card.IsAttack() ? "defense" : "attack", ["why"] = why });

    public void FlipHeld(ClientCard card, string why)
    {
        if (flipHeldLogged.Add((card.Id, Duel.Turn))) Write("flipHeld", card, new() { ["atk"] = JAtk(card), ["def"] = JDef(card), ["why"] = why });
    }

    public void Position(int cardId, CardPosition position, string why)
    {
        pendingPositionWhy = why;
        Write("position", new() { ["card"] = cardId, ["cardName"] = NamedCard.Get(cardId)?.Name, ["position"] = PositionWord(position), ["why"] = why });
    }

    public void Activate(ClientCard card, int desc, int timing, float? score, string? why, EffectPlan? plan)
    {
        var model = plan?.Model ?? bot.Rules.EffectFor(card.Id, desc);
        Write(timing < 0 ? "activate" : "chain", card, new()
        {
            ["cardType"] = CardTypeWord(card),
            ["desc"] = desc,
            ["location"] = card.Location.ToString(),
            ["tags"] = EffectTags(card),
            ["selfScoped"] = SelfScopedRemoval(card),
            ["score"] = JScore(score),
            ["why"] = why,
            ["modelled"] = model != null,
            ["effect"] = model?.ToString(),
            ["effectKind"] = model == null ? null : Words.Of(model.Kind),
            ["effectDelta"] = JScore(plan?.Delta),
            ["effectTarget"] = plan?.Target is { } target ? CardRef(target) : null,
            ["effectTargetWorth"] = plan?.Target == null ? null : JScore(plan.BestTargetWorth),
            ["effectCandidates"] = plan?.Candidates,
        });
    }

    public void Attack(AttackPlan plan)
    {
        FlushLp();
        var target = plan.Defender;
        Write("attack", plan.Attacker, new()
        {
            ["atk"] = JAtk(plan.Attacker),
            ["target"] = target?.Id,
            ["targetName"] = target?.Name,
            ["targetOwner"] = target == null ? null : "enemy",
            ["targetAtk"] = target == null ? null : JAtk(target),
            ["targetDef"] = target == null ? null : JDef(target),
            ["targetPos"] = target == null ? null : PositionWord(target.Position),
            ["outcome"] = plan.Outcome.ToString(),
            ["expectedAttackerDies"] = plan.Outcome.AttackerDies,
            ["expectedDefenderDies"] = plan.Outcome.DefenderDies,
            ["score"] = JScore(plan.Delta),
        });
    }

    /// <param name="worths">The value that a simulation gave to each card that it considered.</param>
    public void Select(int hint, List<ClientCard> selected, EffectPlan? plan = null, bool forcedSelfPick = false,
        Dictionary<ClientCard, float>? worths = null)
    {
        if (selected.Count == 0) return;
        var (source, model) = (plan?.Card ?? activationTracks.LastOrDefault()?.Card, plan?.Model);
        var line = new JsonObject
        {
            ["hint"] = hint,
            ["hintName"] = HintWord(hint),
            ["cards"] = ListOf(selected, Weighed),
            ["targetOwner"] = OwnersWord(selected),
            ["forCard"] = source?.Id,
            ["forCardName"] = source?.Name,
            ["forCardSelfScoped"] = SelfScopedRemoval(source),
            ["forcedSelfPick"] = forcedSelfPick ? true : null,
            ["modelled"] = plan != null,
            ["effect"] = model?.ToString(),
            ["effectKind"] = model == null ? null : Words.Of(model.Kind),
            ["singleRemoval"] = model?.IsSingleRemoval,
        };
        if ((hint == HintMsg.Equip || model?.Kind == EffectKind.Boost) && selected is [var carrier] && carrier.IsOurs() && carrier.InMonsterZone())
        {
            var amount = (int)(model?.amount ?? Outlook.UnknownBoostAmount);
            line["boostCarrier"] = source?.Is(CardType.Monster) == true ? "self"
                : bot.Outlook.BoostValue(carrier, amount) switch { 2 => "wins-fight", 1 => "strong", _ => "forced" };
        }
        if (worths != null) line["candidates"] = ListOf(worths.Keys, card => Join(Weighed(card), new() { ["picked"] = selected.Contains(card) }));
        Write("select", line);

        JsonObject Weighed(ClientCard card) => worths == null ? CardRef(card) : Join(CardRef(card), new() { ["worth"] = JScore(worths[card]) });
    }
}
