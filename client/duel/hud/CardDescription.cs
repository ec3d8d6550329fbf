using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The panel at the left that shows one card with its whole text. A card of the duel is followed while it changes.</summary>
public sealed partial class CardDescription : Component, IFlat
{
    private const int SpeechGap = 8;

    private GameCard? followed;
    private Card? data;
    private bool isStale;
    private int turn;

    public RectTransform Window { get; set; } = null!;
    public CardSheet Sheet { get; set; } = null!;
    public Graphic Owner { get; set; } = null!;
    public Node ActivatedMark { get; set; } = null!;

    /// <summary>The sign that the card can be seen large.</summary>
    public Node MoreSign { get; set; } = null!;
    public ScrollArea TextArea { get; set; } = null!;

    /// <summary>What is said below the window, which a long text leaves free.</summary>
    public SpeechColumn? Speech { get; set; }

    public bool showing => Window.Node.Active;

    /// <summary>The duel that is shown.</summary>
    internal DuelState State { get; set; } = null!;

    /// <summary>Shows a card as it is now. One that the player does not know closes the panel, unless it is set on the field.</summary>
    public void Show(GameCard card)
    {
        Follow(card);
        turn = State.turns;
        if (card is { data.Id: 0, p.IsOnField: true }) ShowFaceDown(card.p);
        else Show(WithUnknownValues(card.GetData(), card.p), card.p, Colored(card.tails.managedString + TellTributes(card), "cardNotes"));
    }

    /// <summary>Shows a card as it is printed.</summary>
    public void Show(int code, GPS? place)
    {
        Follow(null);
        Show(CardsManager.Get(code), place, "");
    }

    /// <summary>Shows any card before the curtain opens, since the first one takes far longer than a frame may.</summary>
    public void Rehearse()
    {
        Show(CardsManager._cards.Keys.FirstOrDefault(), place: null);
        Snapshot.TakeAsync(Window.Node).Forget();
        Hide();
    }

    public void Hide()
    {
        Follow(null);
        Window.Node.Active = false;
    }

    public void ShowDetail()
    {
        Node.GetInParents<KelCoreUI>()!.CardList.Hide();
        Enlarge();
    }

    /// <summary>Shows the card in the middle of the screen, and leaves a list open in which it stands.</summary>
    public void Enlarge()
    {
        if (showing && data is not null) Program.instance.ui_.ShowCardInfoDetail(data);
    }

    /// <summary>A printed "?" becomes a number on the field; before that the engine tells 0, which would say that the card is weak.</summary>
    public static Card WithUnknownValues(Card now, GPS place)
    {
        var printed = CardsManager.Get(now.Id);
        if (place.IsOnField || (printed.Attack != Card.UNKNOWN_BATTLE_VALUE && printed.Defense != Card.UNKNOWN_BATTLE_VALUE)) return now;
        now = now.Clone();
        if (now.Attack == 0) now.Attack = printed.Attack;
        if (now.Defense == 0) now.Defense = printed.Defense;
        return now;
    }

    protected override void OnLateFrame()
    {
        // A new turn gives back what was used.
        if (followed is { } card && (isStale || turn != State.turns) && (data is null || card.GetData().Id == data.Id)) Show(card);
        isStale = false;
        if (showing) FitToText();
    }

    protected override void OnDestroyed() => Follow(null);

    private void Show(Card shown, GPS? place, string notes)
    {
        if (shown.Id == 0)
        {
            Hide();
            return;
        }
        data = shown.Clone();
        Window.Node.Active = MoreSign.Active = true;
        var text = shown.HasType(CardType.Pendulum) ? BuildPendulumDescription(shown, CardsManager.Get(shown.Id), place) : shown.GetDescription(true);
        Sheet.Show(shown, notes + ShowSpent(shown, place) + CardSheet.ForColumn(text));
        Owner.Tint = place is { } at && !at.InLocation(CardLocation.Search) ? KelCoreUI.SideColor(at.InMyControl()) : ThemeColor("night");
        FitToText();
    }

    private void ShowFaceDown(GPS place)
    {
        data = null;
        (Window.Node.Active, MoreSign.Active) = (true, false);
        var isMonster = place.location == CardLocation.MonsterZone;
        var text = Loc.Text(isMonster ? "A monster that you don't know yet. An attack turns it up." : "A Spell or Trap that you don't know yet.");
        Sheet.ShowBack(place.controller, Loc.Text("Face-Down Card"), StringHelper.FormatLocation((uint)place.location, (uint)place.sequence), text);
        Owner.Tint = KelCoreUI.SideColor(place.InMyControl());
        ActivatedMark.Active = false;
        FitToText();
    }

    /// <summary>
    /// Marks a card that is spent for this turn. Where its effects have names, others may be left: then it returns a note that tells the spent ones.
    /// </summary>
    private string ShowSpent(Card shown, GPS? place)
    {
        ActivatedMark.Active = false;
        if (place is not { controller: 0 or 1 } at || at.InLocation(CardLocation.Search)) return "";
        if (followed is not null && State.Chain.Exists(link => link.Card == followed)) return "";
        var offered = followed?.effects.ConvertAll(effect => effect.desc) ?? [];
        var spent = SpentEffects.Of(shown, followed, State.Sides[at.controller])
            .Where(effect => !offered.Contains(StringHelper.GetEffectDescription(effect))).Select(ChainLink.NameOf).Distinct().ToList();
        var names = SpentEffects.AreOne(shown) ? [] : spent.OfType<string>().ToList();
        ActivatedMark.Active = spent.Count > names.Count && offered.Count == 0 && followed is not { buttons.Count: > 0 };
        return names.Count == 0 ? "" : Colored(Loc.Text("Used this turn: [?]", string.Join(" / ", names)) + "\n", "cardNotes");
    }

    /// <summary>Tells what keeps a strong monster in the player's hand, since few cards' texts do.</summary>
    private string TellTributes(GameCard card)
    {
        var isNormal = card.data.HasType(CardType.Monster) && !card.data.HasType(CardType.Ritual | CardType.SpSummon);
        var isMine = card.p is { controller: 0, location: CardLocation.Hand };
        var isWaived = card.buttons.Any(button => button.type == ButtonType.Summon)
            && State.Cards.GetLocationCardCount(CardLocation.MonsterZone, controller: 0) < card.Tributes;
        var isToTell = isNormal && isMine && card.Tributes > 0 && !isWaived && !SummonTerms.AreIn(card.data);
        return isToTell ? Loc.Text("Tributes to Normal Summon: [?]", card.Tributes) + "\n" : "";
    }

    /// <summary>Makes the window as high as the text needs, if there is room.</summary>
    private void FitToText()
    {
        var chrome = -TextArea.Rect!.SizeDelta.Y;
        var room = Rect!.Height - (Speech?.Rect is { Height: > 0 and var spoken } ? spoken + SpeechGap : 0);
        Window.SizeDelta = Window.SizeDelta with { Y = Math.Min(chrome + TextArea.Content!.Height + 2, room) };
    }

    private void Follow(GameCard? card)
    {
        if (followed is not null) followed.Changed -= MarkStale;
        followed = card;
        if (card is not null) card.Changed += MarkStale;
    }

    private void MarkStale(GameCard card) => isStale = true;
}
