using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using LumoSystem.ElementSystem;

namespace Corvane3.Duel;

/// <summary>One zone under the pointer, and the marks that tell whether it, or the card in it, can be chosen or is chosen.</summary>
public sealed class PlaceSelector(TableZone zone, Action<PlaceSelector> clicked) : Component, IPointerClick
{
    /// <summary>A zone's hit box stays below that of its card; a deck's covers the stack.</summary>
    private const float ZoneHeight = 0.1f, DeckHeight = 2.5f;

    private ElementObjectManager? marks;
    private bool isDisabled;

    public enum Mark { None, Offered, Chosen }

    public GPS p => zone.Place;

    public Vector3 Center => zone.Center;

    public Mark Shown { get; private set; }

    public bool IsHovered { get; private set; }

    public static PlaceSelector Create(Node parent, TableZone zone, Action<PlaceSelector> clicked)
    {
        var selector = new PlaceSelector(zone, clicked);
        new Node(nameof(PlaceSelector), parent).Add(selector);
        selector.Build();
        return selector;
    }

    /// <summary>Whether the place is this zone, under either side's name for it.</summary>
    public bool Covers(GPS place) => p.IsSamePlace(place) || AutoPlace.OtherName(p).IsSamePlace(place);

    /// <summary>Null for an empty zone and for a pile.</summary>
    public GameCard? FindCardInThisPlace(CardRegistry cards) => p.IsOnField ? cards.FirstOrDefault(card => !card.IsTemporary && Covers(card.p)) : null;

    /// <summary>Whether the place lies in this zone's column.</summary>
    public bool InTheSameLine(GPS other) => ((p.location | other.location) & (CardLocation.Deck | CardLocation.Extra)) == 0
        && p.sequence == (p.controller == other.controller ? other.sequence : 4 - other.sequence);

    /// <param name="card">The card that is marked along with the zone.</param>
    /// <param name="number">How many counters are taken from the card; shown if above 0.</param>
    public void Show(Mark mark, GameCard? card = null, int number = 0)
    {
        Shown = mark;
        Switch("Offered", mark == Mark.Offered);
        Switch("Chosen", mark == Mark.Chosen);
        Switch("CardOffered", card is not null && mark == Mark.Offered);
        Switch("CardChosen", card is not null && mark == Mark.Chosen);
        Switch("Tick", mark == Mark.Chosen && number == 0);
        Switch("Number", number > 0);
        marks?.GetElement<Label>("NumberText")?.Text = $"−{number}";
        if (card is null || marks?.GetElement("Card") is not { } frame) return;
        frame.Transform.Angles = new Vector3(0, card.p.location == CardLocation.MonsterZone && card.p.InPosition(CardPosition.Defence) ? 90 : 0, 0);
        frame.Transform.Scale = CardGeometry.GetCardScale(card.p);
    }

    /// <param name="zones">See <see cref="DuelState.DisabledZones"/>.</param>
    public void SetDisabled(int zones)
    {
        var disabled = AutoPlace.OtherName(p) == p && AutoPlace.IsZoneLegal(p, zones);
        if (disabled != isDisabled) Switch("Disable", isDisabled = disabled);
    }

    /// <summary>Lights the zone while the pointer is over it, or over the card in it.</summary>
    public void SetHovered(bool hovered)
    {
        if (hovered != IsHovered) Switch("Hover", IsHovered = hovered);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) clicked(this);
    }

    private void Build()
    {
        var (box, height) = (Node.Add<HitBox>(), p.IsOnField ? ZoneHeight : DeckHeight);
        (box.Center, box.Size) = (Vector3.UnitY * height / 2, new Vector3(zone.Size.X, height, zone.Size.Y));
        (Transform.Position, Transform.Angles) = (zone.Center, new Vector3(0, zone.Angle, 0));
        marks = DuelEffects.Make("ZoneMarks", Node).Get<ElementObjectManager>();
        var inlay = (zone with { Angle = 0 }).Loop().ConvertAll(point => point - zone.Center);
        foreach (var ribbon in Node.GetInChildren<Ribbon>(inactive: true)) ribbon.Points = inlay;
        marks?.GetElement<SpriteRenderer>("Disable")?.Sprite = TextureManager.container.CardAffectDisable;
    }

    private void Switch(string label, bool isOn) => marks?.GetElement(label)?.Active = isOn;
}
