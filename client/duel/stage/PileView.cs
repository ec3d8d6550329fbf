using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.Media;
using LumoSystem.ElementSystem;

namespace Corvane3.Duel;

/// <summary>One pile on the mat. Its height, top card and count follow the state by themselves.</summary>
public sealed class PileView : Component
{
    /// <summary>The size of the cards in a graveyard or banished pile.</summary>
    public const float GraveScale = 0.76f;

    /// <summary>The model is built for this many cards, and is this high then.</summary>
    private const float ModelCards = 40, ModelHeight = 2.4f;

    /// <summary>A single card still has to stand out from the mat.</summary>
    private const float MinCards = 2;

    private ElementObjectManager marks = null!;
    private Node caption = null!;
    private Texture back = null!;
    private CancellationTokenSource? faceLoad;
    private int heldCode;

    [NotCopied]
    public TableZone Zone { get; private set; } = null!;

    /// <summary>The stack, with the elements "DeckSetOffset" and "CardShuffleTop".</summary>
    [NotCopied]
    public ElementObjectManager Model { get; private set; } = null!;

    /// <summary>The cards that are shown; those still flying to the pile are not among them.</summary>
    public int Count { get; private set; } = -1;

    /// <summary>The code of the face on top; 0 while the sleeve shows.</summary>
    public int TopCode { get; private set; }

    public Vector3 TopPosition => Zone.Center + Vector3.UnitY * HeightOf(Count);

    /// <summary>True if light runs round the inlay, because a card in the pile glows.</summary>
    [NotCopied]
    public bool IsHinted { get => marks.GetElement("Hint")!.Active; set => marks.GetElement("Hint")!.Active = value; }

    private DuelSession Session { get; set; } = null!;

    private bool IsDeck => Zone.Location is CardLocation.Deck or CardLocation.Extra;

    public static float HeightOf(int count) => count > 0 ? Math.Max(count, MinCards) / ModelCards * ModelHeight : 0;

    /// <summary>Decks stay hidden until <see cref="EnterAsync"/>.</summary>
    internal static PileView Create(DuelStage stage, TableZone zone, Texture edge, Node caption)
    {
        var pile = new Node($"{zone.Location} {zone.Side}", stage.Root).Add<PileView>();
        (pile.Zone, pile.Session, pile.caption) = (zone, stage.Session, caption);
        pile.back = stage.Sides[zone.Side].Sleeve?.GetTexture(Material.Picture) ?? CardBack.Of("");
        pile.BuildModel(edge);
        pile.BuildMarks();
        return pile;
    }

    /// <summary>Sets the glow under the pointer, from 0 for none to 1.</summary>
    public void SetGlow(float strength)
    {
        var glow = marks.GetElement<Ribbon>("Glow")!;
        glow.Node.Active = strength > 0;
        glow.Tint = glow.Tint.WithAlpha(strength);
    }

    /// <summary>Drops the deck onto the mat.</summary>
    public async Task EnterAsync()
    {
        var (falling, resting) = (Model.GetElement("DeckSetOffset")!, Model.GetElement("CardShuffleTop")!);
        (Model.Node.Active, falling.Active, resting.Active) = (true, true, false);
        Refresh();
        await Model.Node.Get<Director>().WaitAsync(needPlay: true, Session.Token);
        (falling.Active, resting.Active) = (false, true);
    }

    public void Refresh()
    {
        var count = Math.Max(0, Session.Cards.GetLocationCardCount(Zone.Location, Zone.Side) - Session.InFlight.Count(Zone.Side, Zone.Location));
        if (count != Count) Resize(count);
        caption.Active = count == 0 || !Model.Node.Active;
        marks.GetElement("Badge")!.Active = !caption.Active;
        var top = Session.Cards.GCS_Get(new GPS(Zone.Side, Zone.Location, count - 1));
        var code = top is not null && IsFaceUp(top) ? top.data.Id : 0;
        if (code != TopCode) ShowTop(code);
    }

    protected override void OnLateFrame() => Refresh();

    protected override void OnDestroyed() => ReleaseFace();

    private bool IsFaceUp(GameCard card) => Zone.Location switch
    {
        CardLocation.Grave => true,
        CardLocation.Deck => card.p.IsFaceUp != Session.State.deckReserved,
        _ => card.p.IsFaceUp,
    };

    private void BuildModel(Texture edge)
    {
        Model = DuelEffects.Make("DuelDeckAppearance", Node).Get<ElementObjectManager>()!;
        Model.Transform.Position = Zone.Center;
        Model.Transform.Angles = CardPose.At(Zone.Place with { position = CardPosition.FaceUpAttack }, 0, Zone.Center).Plane;
        Model.Node.Active = !IsDeck;
        foreach (var slab in Model.Node.GetInChildren<MeshRenderer>(inactive: true)) slab.Pictures = [back, edge, edge];
    }

    private void BuildMarks()
    {
        marks = DuelEffects.Make("PileMarks", Node).Get<ElementObjectManager>()!;
        marks.GetElement<Ribbon>("Glow")!.Points = Zone.Loop();
        marks.GetElement<Ribbon>("Hint")!.Points = Zone.Loop();
    }

    private void Resize(int count)
    {
        Count = count;
        var width = IsDeck ? 0.9f : GraveScale;
        var scale = count > 0 ? new Vector3(width, HeightOf(count) / ModelHeight, width) : Vector3.Zero;
        Model.GetElement("DeckSetOffset")!.Transform.Scale = Model.GetElement("CardShuffleTop")!.Transform.Scale = scale;
        marks.GetElement<Label>("Count")!.Text = $"{count}";
        marks.GetElement("Badge")!.Transform.Position = TopPosition + new Vector3(0, 1, IsDeck ? -3.2f : 0.6f - Zone.Size.Y / 2);
    }

    private void ShowTop(int code)
    {
        ReleaseFace();
        TopCode = code;
        SetTopPicture(code == 0 ? back : TextureManager.container.GetCardLoadingTexture(ArcanSharp.CardsManager.Get(code), isSmall: true));
        if (code != 0) LoadFaceAsync(code, (faceLoad = new CancellationTokenSource()).Token).Forget();
    }

    private async Task LoadFaceAsync(int code, CancellationToken token)
    {
        if ((CardImageLoader.TryAcquireTableCard(code) ?? await CardImageLoader.LoadTableCardAsync(code, persistent: false, token)) is not { } face) return;
        if (token.IsCancellationRequested)
        {
            CardImageLoader.ReleaseTableCard(code);
            return;
        }
        heldCode = code;
        SetTopPicture(face);
    }

    private void SetTopPicture(Texture picture) => Model.GetNestedElement<MeshRenderer>("CardShuffleTop/CardModel04_back")!.Picture = picture;

    private void ReleaseFace()
    {
        faceLoad?.Cancel();
        if (heldCode != 0) CardImageLoader.ReleaseTableCard(heldCode);
        (faceLoad, heldCode) = (null, 0);
    }
}
