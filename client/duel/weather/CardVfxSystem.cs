using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Scene;

namespace Corvane3.Duel;

/// <summary>The weather of one showing. For each layer and half, the newest listed card that lies face-up on the field decides it.</summary>
public sealed class CardVfxSystem(DuelSession session, CardVfxTable table)
{
    private const float MomentSeconds = 4;

    /// <summary>The running effects, the oldest first.</summary>
    private readonly List<Active> actives = [];
    private readonly List<ThemeFader> moments = [];

    [Contract] public static string ConfigKey => ClientOptions.FieldVfx.Key;

    public static bool Enabled => Config.Get(ClientOptions.FieldVfx);

    /// <summary>Codes also arrive without a move, as after a reload, so the whole field is checked each time.</summary>
    public void OnMessage(Package package, StateChange change)
    {
        if (package.Id is GameMessage.Start or GameMessage.ReloadField) Clear();
        foreach (var move in change.Moves)
        {
            Remove(active => active.Card == move.Card);
            if (EntryOf(move.Card) is { Layer: VfxLayer.Moment } entry) PlayMoment(entry, move.Card);
        }
        FollowField();
    }

    public void OnToggle()
    {
        Clear();
        FollowField();
    }

    private static int HalfOf(CardVfxTable.Entry entry, GameCard card) => entry.Scope == VfxScope.WholeBoard ? ThemeLibrary.WholeBoard : card.p.controller;

    private CardVfxTable.Entry? EntryOf(GameCard card) =>
        card is { IsDisposed: false, p: { IsOnField: true, IsFaceUp: true } } && Enabled && session.Stage.Sides.Count > 0 ? table.Get(card.data.Id) : null;

    private void FollowField()
    {
        Remove(active => EntryOf(active.Card) != active.Entry || HalfOf(active.Entry, active.Card) != active.Half);
        foreach (var card in session.Cards)
            if (EntryOf(card) is { Layer: not VfxLayer.Moment } entry) TryAdd(card, entry);
        foreach (var (index, active) in actives.Index())
        {
            var isCovered = actives.Skip(index + 1).Any(newer => newer.Half == active.Half && newer.Entry.Layer == active.Entry.Layer);
            if (isCovered) active.FadeOut();
            else active.Rig ??= ThemeLibrary.Build(active.Entry.theme, active.Half, session.Stage.Root);
        }
    }

    private void TryAdd(GameCard card, CardVfxTable.Entry entry)
    {
        if (!actives.Exists(active => active.Card == card)) actives.Add(new Active(card, entry, HalfOf(entry, card)));
    }

    private void PlayMoment(CardVfxTable.Entry entry, GameCard card)
    {
        var rig = ThemeLibrary.Build(entry.theme, HalfOf(entry, card), session.Stage.Root);
        rig.EndAfter(MomentSeconds);
        moments.RemoveAll(moment => !moment.Alive());
        moments.Add(rig);
    }

    private void Remove(Predicate<Active> match)
    {
        foreach (var active in actives.FindAll(match))
        {
            active.FadeOut();
            actives.Remove(active);
        }
    }

    private void Clear()
    {
        Remove(_ => true);
        moments.ForEach(moment => moment.FadeOutAndDestroy());
        moments.Clear();
    }

    /// <summary>A listed card on the field. It has no rig while a newer card covers it.</summary>
    private sealed class Active(GameCard card, CardVfxTable.Entry entry, int half)
    {
        public GameCard Card => card;

        public CardVfxTable.Entry Entry => entry;

        public int Half => half;

        public ThemeFader? Rig { get; set; }

        public void FadeOut()
        {
            Rig?.FadeOutAndDestroy();
            Rig = null;
        }
    }
}
