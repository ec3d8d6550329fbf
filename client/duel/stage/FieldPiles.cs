using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>The eight piles of the table, their captions, and the hints on those that hold a card which glows.</summary>
internal sealed class FieldPiles(DuelStage stage)
{
    private const float HintSeconds = 3, ShuffleSeconds = 0.5f, ShuffleSpeed = 2;

    private readonly List<PileView> piles = [];

    public List<GraveBehaviour> Graves { get; } = [];

    /// <summary>Null until the stage is built, and for a location that is no pile.</summary>
    public PileView? Find(int side, CardLocation location) => piles.Find(pile => pile.Alive() && pile.Zone.Side == side && pile.Zone.Location == location);

    public void Build()
    {
        var edge = Texture.Paint("pile edge", 1, 1, canvas => canvas.Clear(stage.Node.Theme.Color("pileEdge").ToSkia()));
        foreach (var zone in TableZone.All.Concat(TableZone.Graves))
        {
            if (CaptionOf(zone) is not { } text) continue;
            var caption = Embroider(zone, text);
            if (!zone.Place.IsOnField) piles.Add(PileView.Create(stage, zone, edge, caption));
        }
        Graves.AddRange(TableZone.Graves.Select(zone => GraveBehaviour.Create(Find(zone.Side, zone.Location)!, stage.Sides[zone.Side].Grave)));
    }

    public void Refresh()
    {
        foreach (var pile in piles.Where(pile => pile.Alive())) pile.Refresh();
    }

    public Task EnterAsync() =>
        Task.WhenAll(piles.Where(pile => pile.Zone.Place.InLocation(CardLocation.Deck | CardLocation.Extra)).Select(pile => pile.EnterAsync()));

    public void PlayGraveEffect(GPS place, bool isIn) =>
        Graves.Find(grave => grave.Alive() && grave.Place.controller == place.controller && place.InLocation(grave.Place.location))?.PlayEffect(isIn);

    public void ShowHints()
    {
        var hinted = piles.FindAll(pile => stage.Session.Cards.Any(card =>
            stage.Session.Table.Glows(card) && card.p.controller == pile.Zone.Side && card.p.location == pile.Zone.Location));
        foreach (var pile in hinted)
        {
            pile.IsHinted = true;
            var kind = pile.Zone.Location switch { CardLocation.Grave => "grave", CardLocation.Removed => "exclude", _ => "Exdeck" };
            DuelEffects.Play($"fxp_HL_active_{kind}_001", stage.Root, pile.TopPosition, HintSeconds);
        }
        if (hinted.Count > 0) Sounds.PlaySE("SE_DUEL_ACTIVE_POSSIBLE");
    }

    public void CloseHints()
    {
        foreach (var pile in piles.Where(pile => pile.Alive())) pile.IsHinted = false;
    }

    public async Task ShuffleAsync(int side)
    {
        if (Find(side, CardLocation.Deck)?.Model.GetElement<Animator>("CardShuffleTop") is not { } animator) return;
        animator.Speed = ShuffleSpeed;
        animator.SetTrigger("Shuffle");
        Program.instance.audio_?.PlayShuffleSE();
        await stage.Session.Delay(ShuffleSeconds);
        animator.SetTrigger("Idle");
    }

    private static string? CaptionOf(TableZone zone) => zone switch
    {
        { Location: CardLocation.Deck } => Loc.Text("Main Deck"),
        { Location: CardLocation.Extra } => Loc.Text("Extra Deck"),
        { Location: CardLocation.Grave } => Loc.Text("Graveyard"),
        { Location: CardLocation.Removed } => Loc.Text("Banished"),
        { Location: CardLocation.SpellZone, Sequence: 5 } => Loc.Text("Field"),
        _ => null,
    };

    /// <summary>Adds a caption to a zone, upright for the viewer on both sides.</summary>
    private Node Embroider(TableZone zone, string caption)
    {
        var node = stage.Make("ZoneCaption");
        node.GetOrAdd<SpaceText>().Text = caption;
        node.Transform.Position = zone.Center + new Vector3(0, 0.03f, 0);
        node.Transform.Angles = new Vector3(90, zone.Angle, 0);
        return node;
    }
}
