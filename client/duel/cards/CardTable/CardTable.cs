using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;
using Corvane3.Utility;

namespace Corvane3.Duel;

/// <summary>The views of all cards of one showing. Models, markers and effects live below its node, and go with it.</summary>
public sealed partial class CardTable(DuelSession session, CameraManager cameras) : Component
{
    private const double SecondsBetweenDraws = 0.07;

    /// <summary>
    /// How long draws are heard, enough for some thirty cards. A server can have hundreds drawn again and again, whose sounds would wait for hours.
    /// </summary>
    private const double MaxSecondsOfDraws = 2;

    /// <summary>More than play together in any duel. A server can send thousands of messages that each begin one and pass in the same frame.</summary>
    private const int MaxEffects = 128;

    private readonly Dictionary<GameCard, CardView> views = [];
    private readonly Queue<Node> effects = [];
    private readonly FacePreloader preloader = new(session.Queue);
    private double nextDrawSound;

    /// <summary>A card sinks into (true) or rises out of (false) a graveyard or banished pile.</summary>
    public event Action<GPS, bool>? PilePassed;

    /// <summary>The face of a revealed card comes into sight.</summary>
    public event Action<CardView>? Revealed;

    /// <summary>The views that have been asked for so far; all cards with a model are among them.</summary>
    public IEnumerable<CardView> Views => views.Values;

    /// <summary>If true, labels also show attribute and type, and larger link markers.</summary>
    public Func<bool> ShowsDetails { get; set; } = static () => false;

    /// <summary>If false, the faces of cards have the numbers.</summary>
    public Func<bool> ShowsLabels { get; set; } = static () => true;

    /// <summary>Whether a card glows.</summary>
    public Func<GameCard, bool> Glows { get; set; } = static card => card.buttons.Count > 0;

    /// <summary>Whether the effect that a card offers is better kept. Then it doesn't glow in the colour of effects.</summary>
    public Func<GameCard, bool> KeepsEffect { get; set; } = static _ => false;

    internal CameraManager Cameras => cameras;

    internal CardRegistry Cards => session.Cards;

    internal CardsInFlight InFlight => session.InFlight;

    internal int MasterRule => session.Setup.MasterRule;

    internal DuelCast Cast => session.Cast;

    internal float HandScale => HandOf(isOwn: true).OwnScale;

    internal bool ShowsFaceDown { get; private set; } = true;

    internal bool ShowsCloseups { get; private set; }

    internal Texture Edge => field ??= Texture.Paint("card edge", 1, 1, canvas => canvas.Clear(Node.Theme.Color("cardEdge").ToSkia()));

    /// <summary>Adds a table below a node that stands at the origin of the world.</summary>
    public static CardTable Create(Node parent, DuelSession session, CameraManager cameras)
    {
        var table = new CardTable(session, cameras);
        new Node("Cards", parent).Add(table);
        return table;
    }

    public CardView ViewOf(GameCard card)
    {
        if (!views.TryGetValue(card, out var view)) views[card] = view = new CardView(this, card);
        return view;
    }

    /// <summary>Shows a move that the state has already made. It ends with the card at rest, also if it fails or is cut short.</summary>
    public Task MoveAsync(CardMove move) => ViewOf(move.Card).MoveAsync(move);

    /// <summary>Puts every card where the state says.</summary>
    public void Settle()
    {
        if (!this.Alive()) return;
        foreach (var card in Cards)
            if (views.ContainsKey(card) || CardGeometry.ThisLocationShouldHaveModel(card.p)) ViewOf(card).Settle();
    }

    /// <summary>Returns <see cref="CardGeometry.GetCardPosition"/> by the rules and with the hands of this duel.</summary>
    public Vector3 PositionOf(GPS place, int moving = 0) => place.InLocation(CardLocation.Hand)
        ? HandOf(place.InMyControl()).PositionOf(place.InMyControl(), Cards.SlotInHand(place))
        : CardGeometry.GetCardPosition(place, MasterRule, moving);

    /// <summary>Plays an effect at a point of the world, and destroys it after the given game time, or when too many have begun since.</summary>
    public Node PlayEffect(string name, Vector3 position, float seconds, Vector3 angles = default)
    {
        if (effects.Count == MaxEffects) effects.Dequeue().Destroy();
        var effect = DuelEffects.Play(name, Node, position, seconds, angles);
        effects.Enqueue(effect);
        return effect;
    }

    /// <summary>Cards that are drawn together are heard one after the other.</summary>
    internal void PlayDrawSound(string sound)
    {
        var now = Frame.Clock.Time;
        var wait = Math.Max(0, nextDrawSound - now);
        if (wait > MaxSecondsOfDraws) return;
        nextDrawSound = now + wait + SecondsBetweenDraws;
        if (wait > 0) Tween.Wait(wait).For(this).OnComplete(() => Sounds.PlaySE(sound));
        else Sounds.PlaySE(sound);
    }

    internal void NotifyPassing(GPS pile, bool isIn) => PilePassed?.Invoke(pile, isIn);

    internal void NotifyRevealed(CardView view) => Revealed?.Invoke(view);

    protected override void OnCreated()
    {
        session.Settling += Settle;
        Cards.Removed += Remove;
        if (session.Setup.IsContest)
            session.Stage.Revealed += () => FacePreloader.PreloadOwnDeck(Destroyed).Forget(); // earlier it would hold up the first hand
    }

    protected override void OnLateFrame()
    {
        (ShowsFaceDown, ShowsCloseups) = (session.Setup.IsOn(ModeOptions.FaceDown), session.Setup.IsOn(ModeOptions.Closeup));
        preloader.Step(Destroyed);
        StepPointer();
        foreach (var view in views.Values) view.Step();
    }

    protected override void OnDestroyed()
    {
        session.Settling -= Settle;
        Cards.Removed -= Remove;
        foreach (var view in views.Values) view.Dispose();
    }

    private void Remove(GameCard card)
    {
        if (views.Remove(card, out var view)) view.Dispose();
    }

    private HandLayout HandOf(bool isOwn) => new(
        Cards.GetLocationCardCount(CardLocation.Hand, isOwn ? 0 : 1), isOwn ? handOffset : 0, cameras.cameraMain.Angle,
        isOwn ? HideMyHandCard : HideOpHandCard, session.Setup.CurrentReplayGodView, DeviceInfo.OnMobile);
}
