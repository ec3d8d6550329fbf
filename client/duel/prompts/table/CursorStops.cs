using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Pages;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>The things of a duel that the cursor can stand on: hit boxes on the table, and buttons over it.</summary>
internal sealed class CursorStops(DuelSession session, KelCoreUI hud, Node buttonLayer)
{
    /// <summary>The button that confirms what is chosen on the table, once that is enough.</summary>
    public IEnumerable<Node> Confirm =>
        ButtonsIn(buttonLayer).Where(button => button.Get<DuelButton>()?.type == ButtonType.Decide && session.Controls.Places.Any(IsChosen));

    public IEnumerable<Node> All() => Offered().Concat(Cards(_ => true)).Concat(Piles(_ => true)).Concat(ButtonsIn(hud.Node)).Concat(Pages()).Distinct();

    /// <summary>
    /// What the open prompt offers, with the likeliest first: Enter goes on to the phase that is gold, and does with a card what is advised. Pressed once
    /// too often, it neither turns a monster back nor takes back what is chosen, and ends no turn in which a card can still be played.
    /// </summary>
    public IEnumerable<Node> Offered()
    {
        var marked = session.Controls.Places.Where(place => place.Shown != PlaceSelector.Mark.None).OrderBy(Rank).ToLookup(IsChosen, place => place.Node);
        var answers = ButtonsIn(buttonLayer).OrderBy(button => button.Get<DuelButton>()?.IsGood == false).ToList();
        var ways = session.Stage.PhaseButton?.Choices.ToList() ?? [];
        var phases = ways.ToLookup(choice => choice.Phase == DuelPhase.End, choice => choice.Node);
        var gold = ways.Where(choice => choice.IsGold).ToLookup(choice => choice.Phase == DuelPhase.End, choice => choice.Node);
        return
        [
            .. Confirm, .. marked[false], .. gold[false], .. Played(), .. gold[true], .. Piles(CanBePlayed), .. answers,
            .. Cards(session.Controls.Advice.Recommends), .. phases[false], .. Cards(CanAct), .. phases[true], .. marked[true],
        ];

        static bool CanAct(GameCard card) => card.buttons.Count > 0;
        int Rank(PlaceSelector place) =>
            session.Controls.Field.Prompt is { } prompt && place.FindCardInThisPlace(session.Cards) is { } card ? prompt.Rank(card) : 0;
        bool CanBePlayed(GameCard card) => session.Controls.Advice.Recommends(card)
            && card.buttons.Any(button => button.type is not (ButtonType.ToAttackPosition or ButtonType.ToDefensePosition));
        // A turn has only one normal summon, so the strongest monster without a tribute takes the place of the first. In a puzzle nobody is advised.
        IEnumerable<Node> Played() => InOrder(CanBePlayed).GroupBy(CanBeSummoned)
            .SelectMany(kind => kind.Key ? kind.OrderBy(card => card.Tributes).ThenByDescending(card => card.data.Attack) : kind.AsEnumerable())
            .Select(HitBoxOf).OfType<Node>();
        bool CanBeSummoned(GameCard card) => !session.Setup.inPuzzle
            && card.buttons.Any(button => button.type == ButtonType.Summon && session.Controls.Advice.Recommends(button));
    }

    /// <summary>Returns the stop of a card that can act: its own, or that of its pile.</summary>
    public Node? StopOf(GameCard? actor)
    {
        return Cards(IsActor).Concat(Piles(IsActor)).FirstOrDefault();

        bool IsActor(GameCard card) => card == actor && card.buttons.Count > 0;
    }

    public bool IsChosen(Node? stop) => session.Controls.Places.Any(place => place.Node == stop && IsChosen(place));

    /// <summary>The stop's outline in pixels.</summary>
    public static Rect AreaOf(Node stop)
    {
        var corners = CornersOf(stop).OfType<Vector2>().DefaultIfEmpty().ToList();
        var (min, max) = (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        return Rect.FromEdges(min.X, min.Y, max.X, max.Y);
    }

    /// <summary>False for a button that is hidden, scrolled away, or below the screen with its popup.</summary>
    public static bool IsInSight(Node stop)
    {
        if (stop.Get<HitBox>() is not null) return true;
        var (tree, center) = (stop.Tree!, AreaOf(stop).Center);
        return new Rect(0, 0, tree.ScreenSize.X, tree.ScreenSize.Y).Contains(center) && tree.Events.NodesAt(center).Any(node => node.IsInside(stop));
    }

    private static bool IsChosen(PlaceSelector place) => place.Shown == PlaceSelector.Mark.Chosen;

    private static IEnumerable<Vector2?> CornersOf(Node stop)
    {
        if (stop.Get<HitBox>() is not { } box) return [stop.Rect!.ToScreen(stop.Rect.Area.Min), stop.Rect.ToScreen(stop.Rect.Area.Max)];
        return from x in (float[])[-0.5f, 0.5f]
               from y in (float[])[-0.5f, 0.5f]
               from z in (float[])[-0.5f, 0.5f]
               select Program.instance.camera_!.cameraMain.ToScreen(Vector3.Transform(box.Center + box.Size * new Vector3(x, y, z), box.Transform.World));
    }

    /// <summary>A page over the table is entered where it begins.</summary>
    private static IEnumerable<Node> Pages() => Program.instance.ui_.duelButton.GetInChildren<PageRenderer>()
        .Where(page => page.IsShown).Select(page => page.FocusTarget?.Node).OfType<Node>();

    private static IEnumerable<Node> ButtonsIn(Node parent) =>
        parent.GetInChildren<Button>().Where(button => button.CanBeUsed && button.Node.Get<DuelButton>()?.showing != false).Select(button => button.Node);

    /// <summary>Returns the node that the cursor frames for a card: on the field its zone, whose outline also holds the card's label.</summary>
    private Node? HitBoxOf(GameCard card) => card.p.IsOnField && session.Controls.Places.FirstOrDefault(place => place.Covers(card.p)) is { } zone
        ? zone.Node
        : session.Table.ViewOf(card).model?.Get<CardModel>()?.Body.Node;

    /// <summary>The hand comes first. Unknown cards of the far hand have nothing to show.</summary>
    private IEnumerable<GameCard> InOrder(Func<GameCard, bool> isWanted) => session.Cards
        .Where(card => isWanted(card) && (card.p.IsOnField || (card.p.InLocation(CardLocation.Hand) && card.data.Id > 0)))
        .OrderBy(card => (card.p.IsOnField, card.p.IsOnField ? card.p.sequence : session.Cards.SlotInHand(card.p)));

    private IEnumerable<Node> Cards(Func<GameCard, bool> isWanted) => InOrder(isWanted).Select(HitBoxOf).OfType<Node>();

    /// <summary>The piles that hold a wanted card.</summary>
    private IEnumerable<Node> Piles(Func<GameCard, bool> isWanted)
    {
        var decks = session.Controls.Places.Where(place => !place.p.IsOnField).Select(place => (Place: place.p, place.Node));
        return from pile in decks.Concat(session.Stage.graves.Select(grave => (grave.Place, grave.Node)))
               where session.Cards.GCS_GetLocationCards(pile.Place.controller, pile.Place.location).Any(isWanted)
               select pile.Node;
    }
}
