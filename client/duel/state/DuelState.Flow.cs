using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>Start, turns, life points and end.</content>
public sealed partial class DuelState
{
    /// <summary>Resets the state for a new field. Turn and turn player stay, since a field can be reloaded in the middle of a turn.</summary>
    private void Reset()
    {
        Cards.RemoveAll(_ => true);
        Setup.sideReference = new Deck();
        foreach (var side in Sides) side.BeginTurn();
        ClearChain();
        summoned.Clear();
        fallen.Clear();
        duelEnded = deckReserved = cantCheckGrave = inPendulumSummon = false;
        cookie_matchKill = DisabledZones = MarkedZones = 0;
        LastBlow = null;
        attackingCard = AttackTarget = lastMoveCard = null;
        ES_hint = ES_selectHint = "";
    }

    private void Start(Start start)
    {
        Reset();
        Setup.TakeSeat(start);
        (turns, myTurn, duelPhase) = (0, Setup.isFirst, DuelPhase.Draw);
        Deal(Setup.LocalPlayer(0), start.LifePoints0, start.Deck0, start.Extra0);
        Deal(Setup.LocalPlayer(1), start.LifePoints1, start.Deck1, start.Extra1);
        Cards.ArrangeCards();

        void Deal(int side, int life, int deck, int extra)
        {
            Sides[side].Life = Sides[side].FullLife = life;
            Cards.GCS_CreateBundle(deck, side, CardLocation.Deck);
            Cards.GCS_CreateBundle(extra, side, CardLocation.Extra);
        }
    }

    private void Reload(ReloadField field)
    {
        Reset();
        Setup.MasterRule = field.Generation;
        if (Setup.inPuzzle) Setup.isFirst = true;
        Reload(Setup.LocalPlayer(0), field.Player0);
        Reload(Setup.LocalPlayer(1), field.Player1);
        Cards.ArrangeCards();
    }

    private void Reload(int side, FieldSide field)
    {
        // A puzzle begins with this field. Any other duel has been running, and began with its full life points.
        Sides[side].Life = field.LifePoints;
        Sides[side].FullLife = Setup.inPuzzle ? field.LifePoints : Math.Max(Setup.lpLimit, field.LifePoints);
        foreach (var (zone, (position, materials)) in field.Monsters.Index())
        {
            if (position == 0) continue;
            var host = Cards.GCS_Create(new GPS(side, CardLocation.MonsterZone, zone, position));
            for (var i = 0; i < materials; i++) Cards.GCS_Create(host.p.Under(i));
        }
        foreach (var (zone, position) in field.Spells.Index())
        {
            if (position == 0) continue;
            var card = Cards.GCS_Create(new GPS(side, CardLocation.SpellZone, zone, position));
            card.setOverTurn = card.IsFaceDownOnSpellZone();
            card.wasPlayed = !card.setOverTurn;
        }
        Cards.GCS_CreateBundle(field.Deck, side, CardLocation.Deck);
        Cards.GCS_CreateBundle(field.Hand, side, CardLocation.Hand);
        Cards.GCS_CreateBundle(field.Grave, side, CardLocation.Grave, CardPosition.FaceUpAttack);
        Cards.GCS_CreateBundle(field.Removed, side, CardLocation.Removed, CardPosition.FaceUpAttack);
        Cards.GCS_CreateBundle(field.Extra - field.ExtraFaceUp, side, CardLocation.Extra);
        Cards.GCS_CreateBundle(field.ExtraFaceUp, side, CardLocation.Extra, CardPosition.FaceUpAttack);
    }

    private void SwapTag(TagSwap swap)
    {
        var side = SideOf(swap.Player);
        Cards.GCS_ResizeBundle(swap.Deck, side, CardLocation.Deck).LastOrDefault()?.SetCode(swap.TopCard);
        var hand = Cards.GCS_ResizeBundle(swap.Hand.Length, side, CardLocation.Hand);
        var extra = Cards.GCS_ResizeBundle(swap.Extra.Length, side, CardLocation.Extra);
        SetCodes(hand, swap.Hand);
        SetCodes(extra, swap.Extra);
        foreach (var card in extra.TakeLast(swap.ExtraFaceUp)) card.p = card.p with { position = CardPosition.FaceUpAttack };
        Cards.ArrangeCards();
        change.Cards.AddRange(hand);
    }

    private void BeginTurn(NewTurn turn)
    {
        myTurn = SideOf(turn.Player) == 0;
        (turns, duelPhase, MarkedZones) = (turns + 1, DuelPhase.Draw, 0);
        foreach (var side in Sides) side.BeginTurn();
        fallen.Clear();
        Cards.RemoveAll(card => card.p.IsNowhere); // tokens that vanished; their pictures are over by now
        foreach (var card in Cards)
        {
            card.usedEffects.Clear();
            if (card.setOverTurn || !card.IsFaceDownOnSpellZone()) continue;
            card.setOverTurn = true;
            card.NotifyChanged();
        }
    }

    private void End(Win win)
    {
        deckReserved = cantCheckGrave = false;
        if (duelEnded) LastBlow = null; // a match that ends between two duels was not decided by it
        duelEnded = true;
        duelResult = win.Winner == DuelSetup.NoWinner ? KelCore.DuelResult.Draw : Setup.IsWon(win) ? KelCore.DuelResult.Win : KelCore.DuelResult.Lose;
        winReason = cookie_matchKill > 0 ? CardsManager.Get(cookie_matchKill).Name ?? "" : StringHelper.GetWinReason(win.Reason);
    }

    /// <summary>Ends the duel. The server closes every duel, also one that has a result.</summary>
    private void Quit()
    {
        if (!duelEnded) duelResult = KelCore.DuelResult.DisLink;
        duelEnded = true;
    }

    private void ChangeLife(Damage damage)
    {
        AddLife(damage.Player, -damage.Amount);
        ES_hint = Loc.Text(change.Side == 0 ? "You take damage" : "Your opponent takes damage");
        if (damage.Amount <= 0) return;
        var fighter = Chain.Count > 0 ? null : attackingCard?.p.controller == change.Side ? AttackTarget : attackingCard;
        LastBlow = (ResolvingLink?.Card ?? fighter)?.GetValidData().Name is { Length: > 0 } name ? (change.Side, damage.Amount, name) : null;
    }

    private void ChangeLife(Recover recovery)
    {
        AddLife(recovery.Player, recovery.Amount);
        ES_hint = Loc.Text(change.Side == 0 ? "You gain LP" : "Your opponent gains LP");
    }

    private void ChangeLife(PayLpCost cost) => AddLife(cost.Player, -cost.Amount);

    private void ChangeLife(LpUpdate update) => AddLife(update.Player, update.Total - Sides[SideOf(update.Player)].Life);

    private void AddLife(int player, int amount)
    {
        var side = SideOf(player);
        change.LifeChange = amount;
        Sides[side].Life = (int)Math.Clamp((long)Sides[side].Life + amount, 0, int.MaxValue); // as the rules count
        if (LastBlow?.Side == side) LastBlow = null; // they can also be paid, or set by an effect
    }
}
