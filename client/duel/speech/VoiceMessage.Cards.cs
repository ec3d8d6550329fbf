using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using static Kestrel.Characters.VoiceController;

namespace Kestrel.Duel;

/// <content>Summons, sets and activations. They are announced before the card moves, so a move looks at the message after it.</content>
public sealed partial class VoiceMessage
{
    /// <summary>The pattern of the lines that call out a kind of summon before the monster's own line; and no pattern at all.</summary>
    private const int ChantPattern = 1, AnyPattern = -1;

    private static readonly (CardType Type, SummonSub Sub)[] SummonKinds =
    [
        (CardType.Link, SummonSub.Link), (CardType.Fusion, SummonSub.Fusion), (CardType.Synchro, SummonSub.Sync),
        (CardType.Xyz, SummonSub.Xyz), (CardType.Ritual, SummonSub.Ritual),
    ];

    private bool ignoreNextChaining, ignoreNextPendulumSummon, lastVoiceIsRelease;

    protected override Task GameMessage_Move(Move message)
    {
        if (CardAt(message.From) is not { } card || Session.Queue.GetNextPackage() is not { } next) return Done;
        var (from, to) = (card.p, Setup.ToGps(message.To));
        var isRelease = ((MoveReason)message.Reason).HasFlag(MoveReason.Release) && card.data.HasType(CardType.Monster);
        if (isRelease && lastVoiceIsRelease) return Done;
        lastVoiceIsRelease = isRelease;
        if (next.TryRead(out Summoning summon)) QueueNormalSummon(from.controller, summon.Code);
        else if (next.TryRead(out SpSummoning special)) QueueSpecialSummon(special.Code, from, to);
        else if (next.Id == GameMessage.Set)
            QueueSub(to.controller, Category.CardSet, (int)(to.InLocation(CardLocation.MonsterZone) ? CardSetSub.Monster : CardSetSub.MagicTrap));
        else if (next.TryRead(out Chaining chaining))
        {
            if (ignoreNextChaining = to.IsOnField) QueueActivation(chaining, card, from.InLocation(CardLocation.Hand) ? CardEffectSub.FromHand : null);
        }
        else if (isRelease) QueueSub(from.controller, Category.Summon, (int)SummonSub.Release);
        return Done;
    }

    protected override Task GameMessage_PosChange(PosChange message)
    {
        if (Session.Queue.GetNextPackage() is not { } next || !next.TryRead(out Chaining chaining)) return Done;
        ignoreNextChaining = true;
        QueueActivation(chaining, CardAt(message.Place), CardEffectSub.Reverse);
        return Done;
    }

    protected override Task GameMessage_Chaining(Chaining message)
    {
        if (!ignoreNextChaining) QueueActivation(message, CardAt(message.Place), message.Place.IsIn(CardLocation.Hand) ? CardEffectSub.FromHand : null);
        ignoreNextChaining = false;
        return Done;
    }

    protected override Task GameMessage_BecomeTarget(BecomeTarget message)
    {
        if (!State.AnnouncesPendulumSummon([.. message.Cards.ToArray().Select(CardAt).OfType<GameCard>()])) return Done;
        ignoreNextPendulumSummon = Queue(State.TurnSide, Chant(State.TurnSide, SummonSub.Pendulum, SummonSub.Pendulum), wait: false);
        return Done;
    }

    private void QueueNormalSummon(int side, int code)
    {
        if (QueueForCard(side, Category.MainMonsterSummon, code)) return;
        QueueRandom(side, Category.BeforeSummon);
        QueueSub(side, Category.Summon, (int)SummonSub.Normal);
    }

    private void QueueSpecialSummon(int code, GPS from, GPS to)
    {
        var hasMaterials = State.materialCards.Count > 0;
        if (!hasMaterials && State.inPendulumSummon && ignoreNextPendulumSummon) return;
        var kind = hasMaterials
            ? SummonKinds.Where(kind => CardsManager.Get(code).HasType(kind.Type)).Select(kind => kind.Sub).FirstOrDefault(SummonSub.Special)
            : State.inPendulumSummon ? SummonSub.Pendulum : SummonSub.Special;
        var isPlain = kind == SummonSub.Special;
        var isFromHand = isPlain && from.InLocation(CardLocation.Hand);
        var side = isFromHand ? from.controller : to.controller;
        var isAnnounced = !isPlain && QueueForCard(side, Category.BeforeMainSummon, code);
        if (CardVoice(side, Category.MainMonsterSummon, code) is { } own)
        {
            if (!isPlain && !isAnnounced) Queue(side, Chant(side, kind, SummonSub.Special));
            Queue(side, own);
            return;
        }
        if (isFromHand) QueueSub(side, Category.CardEffect, (int)CardEffectSub.FromHand);
        QueueSub(side, Category.Summon, (int)kind, (int)SummonSub.Special, hasMaterials ? AnyPattern : 0);
    }

    /// <param name="opening">Says where the card comes from, before the line for its kind.</param>
    private void QueueActivation(Chaining chaining, GameCard? card, CardEffectSub? opening)
    {
        var place = Setup.ToGps(chaining.Place);
        var (side, code) = (place.controller, chaining.Code != 0 ? chaining.Code : card?.GetValidData().Id ?? 0);
        var own = CardVoice(side, Category.MainMonsterEffect, code) ?? CardVoice(side, Category.MainMagicTrap, code);
        var isAnswer = State.Chain is [.., var last] && last.Controller != side;
        if (isAnswer && (own is null || !ignoreNextChaining)) QueueRandom(side, Category.BeforeCardEffect);
        if (Queue(side, own)) return;
        var kind = CardEffectKind.Of(State, code, place, fromHand: opening == CardEffectSub.FromHand);
        if (opening is { } first && kind != CardEffectSub.PendulumScale) QueueSub(side, Category.CardEffect, (int)first);
        QueueSub(side, Category.CardEffect, (int)kind, (int)CardEffectSub.Magic);
    }

    private string? Chant(int side, SummonSub kind, SummonSub fallback) =>
        player.Table(side).GetVoiceBySubCategory(Category.Summon, (int)kind, (int)fallback, ChantPattern, patternRestrict: true);

    private void QueueSub(int side, Category category, int sub, int? fallback = null, int pattern = 0) =>
        Queue(side, player.Table(side).GetVoiceBySubCategory(category, sub, fallback ?? sub, pattern));

    private Task ResetState()
    {
        ignoreNextChaining = ignoreNextPendulumSummon = lastVoiceIsRelease = false;
        return Done;
    }
}
