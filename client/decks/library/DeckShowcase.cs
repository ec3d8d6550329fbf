using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using LumoSystem.ElementSystem;

namespace Corvane3.UI;

/// <summary>A deck case with three showcase cards that rise out of it. The cards are loaded when they are first raised.</summary>
public sealed class DeckShowcase : Component
{
    private const int Slots = 3;
    private const float RaisedY = 10, LoweredY = -40, LoweredTurn = 20;
    private const double Seconds = 0.2, Stagger = 0.02;

    private readonly List<Tween> tweens = [];
    private IReadOnlyList<int> codes = [];
    private string protector = "";
    private bool isLoaded;

    public bool IsRaised { get; private set; }

    private ElementObjectManager Parts => Node.Get<ElementObjectManager>()!;

    /// <summary>Shows a deck's case and its showcase cards. A slot without a card shows the protector.</summary>
    public void Show(int deckCase, string protectorCode, IReadOnlyList<int> cards)
    {
        (protector, codes, isLoaded) = (protectorCode, cards, false);
        Parts.GetElement<DeckCasePicture>("DeckImage")!.Show(deckCase);
        if (IsRaised) LoadCards();
    }

    public void SetRaised(bool raised)
    {
        if (raised == IsRaised) return;
        IsRaised = raised;
        if (raised && !isLoaded) LoadCards();
        TweenLifecycle.KillAndClear(tweens);
        for (var slot = 0; slot < Slots; slot++)
        {
            var (card, seconds) = (Card(slot).Rect!, Seconds + slot * Stagger);
            Run(Fader(slot).FadeTo(raised ? 1 : 0, seconds));
            Run(card.AnchoredTo(Place, seconds));
            Run(card.TurnTo(Turn(slot), Seconds));
        }
    }

    protected override void OnEnabled()
    {
        for (var slot = 0; slot < Slots; slot++)
        {
            Fader(slot).Opacity = IsRaised ? 1 : 0;
            (Card(slot).Rect!.AnchoredPosition, Card(slot).Rect!.Angles) = (Place, Turn(slot));
        }
    }

    protected override void OnDisabled() => TweenLifecycle.KillAndClear(tweens);

    private Vector2 Place => new(0, IsRaised ? RaisedY : LoweredY);

    private Vector3 Turn(int slot) => new(0, 0, IsRaised ? 0 : (slot - 1) * LoweredTurn);

    private CanvasGroup Fader(int slot) => Parts.GetElement<CanvasGroup>($"CardPos{slot}")!;

    private CardRawImageHandler Card(int slot) => Parts.GetElement<CardRawImageHandler>($"CardImage{slot}")!;

    private void Run(Tween tween) => tweens.Add(tween.Eased(Ease.OutCubic).OnRealTime());

    private void LoadCards()
    {
        isLoaded = true;
        for (var slot = 0; slot < Slots; slot++)
        {
            Card(slot).protectorCode = protector;
            Card(slot).SetCard(codes.ElementAtOrDefault(slot));
        }
    }
}
