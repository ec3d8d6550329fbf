using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>The controls on the table of one showing. It routes clicks on cards, zones and piles to the open prompt, or to the panels.</summary>
public sealed class PromptControls(DuelSession session, KelCoreUI hud) : Component
{
    private Node buttonLayer = null!;
    private ActionButtons buttons = null!;
    private CardPointing pointing = null!;

    /// <summary>The zones' selectors, in the order of <see cref="TableZone.All"/>.</summary>
    public IReadOnlyList<PlaceSelector> Places { get; private set; } = [];

    public CardActions Actions { get; private set; } = null!;

    public FieldSelection Field { get; private set; } = null!;

    public ZoneSelection Zones { get; private set; } = null!;

    public DragToAttack Drag { get; private set; } = null!;

    public TableCursor Cursor { get; private set; } = null!;

    public TargetMarks Targets { get; private set; } = null!;

    /// <summary>The card that the player's last command was about. What the rules ask until the next one is about it too.</summary>
    public GameCard? Commanded { get; set; }

    /// <summary>The card whose command was called off just before the open command prompt, so that nothing has happened yet.</summary>
    public GameCard? CalledOff { get; set; }

    public TurnAdvice Advice { get; } = new(session.State);

    public static PromptControls Create(DuelSession session, KelCoreUI hud)
    {
        var controls = new PromptControls(session, hud);
        new Node("Prompts", session.Stage.Root).Add(controls);
        controls.Build();
        return controls;
    }

    /// <summary>The card that a hit box stands for: its own, or that of its zone.</summary>
    public GameCard? CardAt(Node? hitBox) => hitBox?.Get<GameCardMono>()?.cookieCard ?? hitBox?.Get<PlaceSelector>()?.FindCardInThisPlace(session.Cards);

    /// <summary>Takes back the last thing that is open: a card's buttons, a list, chat, log, or a selection that may be declined. False if none is.</summary>
    /// <param name="keepsLog">Leaves chat and log open, beside which the duel can be played.</param>
    public bool GoBack(bool keepsLog = false)
    {
        session.Table.Selected?.NotClickThis();
        if (buttons.Row.Count > 0)
        {
            buttons.Hide();
            return true;
        }
        var hadList = hud.CardList.showing;
        hud.CardList.Hide();
        if (hadList && !hud.CardList.showing) return true;
        var chat = Program.instance.ui_.chatPanel;
        if (keepsLog || !(chat.showing || hud.DuelLog.showing)) return Field.Decline();
        if (chat.showing) chat.HideWithSound();
        else hud.DuelLog.Hide(silent: false);
        return true;
    }

    /// <summary>What the right mouse button does on the table: it takes back, or else shows the card under the pointer large.</summary>
    public void OnRightClick()
    {
        if (!GoBack(keepsLog: true) && pointing.Pointed() is { } card) Program.instance.ui_.ShowCardInfoDetail(card.GetData());
    }

    /// <summary>Shows the buttons of what was clicked just before a command prompt opened.</summary>
    public void OpenEarlyClick()
    {
        buttons.OpenEarly();
        ClearWayForButtons();
    }

    protected override void OnFrame()
    {
        buttonLayer.Active = Program.instance.currentSubServant is null;
        Drag.PerFrame();
        pointing.Step();
        Cursor.Step();
    }

    protected override void OnLateFrame()
    {
        buttons.Step();
        Field.Step();
        var under = UserInput.HoverObject;
        var card = under?.Get<GameCardMono>()?.cookieCard;
        foreach (var place in Places)
        {
            place.SetDisabled(session.State.DisabledZones);
            place.SetHovered(place.Node == under || (card is not null && place.Covers(card.p)));
        }
    }

    protected override void OnDestroyed() => buttonLayer.Destroy();

    private void Build()
    {
        buttonLayer = Program.instance.ui_.duelButton.AddView("duel/prompts/Buttons");
        buttons = new ActionButtons(buttonLayer);
        pointing = new CardPointing(this, hud);
        Places = [.. TableZone.All.Select(zone => PlaceSelector.Create(Node, zone, OnZoneClicked))];
        Actions = new CardActions(session, hud, buttons);
        Field = new FieldSelection(session, hud, Places, buttons, buttonLayer);
        Zones = new ZoneSelection(session, hud, Places);
        Drag = new DragToAttack(session, hud, new AttackTargetFeedback(Node));
        Targets = new TargetMarks(session, Node);
        Cursor = new TableCursor(session, hud, buttons, buttonLayer);
        session.PromptClosed += ClearResponse;
        session.Dispatcher.MessageArrived += Drag.OnMessageArrived;
        session.Dispatcher.MessageArrived += message => session.Table.HideMyHandCard &= message.Id != GameMessage.NewTurn;
        session.Table.Clicked += view => OnCardClicked(view.Card);
        session.Stage.PhaseButton!.Clicked += OnPhaseClicked;
        foreach (var grave in session.Stage.graves) grave.Clicked += OpenPile;
    }

    /// <summary>Goes to the phase. The turn ends without a question when nothing is left that would be worth it.</summary>
    private void OnPhaseClicked(DuelPhase phase)
    {
        hud.CardList.Hide();
        if (!Actions.CanCommand) return;
        Commanded = null; // its effects may have been looked at, and left
        var (plate, next) = (session.Stage.PhaseButton!, Advice.NextPhase);
        var left = phase == DuelPhase.End ? Advice.Remind() : "";
        if (left.Length == 0) session.SendReturn(PopupDuelPhase.AnswerFor(phase, session.currentMessage));
        else
        {
            hud.ShowPopupPhase([.. plate.Choices.Select(choice => choice.Phase)], next, Loc.Text("End your turn? You can still [?].", left));
            plate.Suggested = Advice.NextPhase;
        }
    }

    private void OnCardClicked(GameCard card)
    {
        hud.CardDescription.Show(card);
        var hasMaterials = card.p.location == CardLocation.MonsterZone && card.data.HasType(CardType.Xyz);
        if (hasMaterials) hud.CardList.Show(card.overlays, CardLocation.Overlay, card.p.controller);
        else hud.CardList.Hide();
        ShowLinks(card);
        if (!Zones.Toggle(card.p) && !Field.OnClick(card))
        {
            ClearWayTo(card.p);
            Actions.ShowFor(card);
        }
        ClearWayForButtons();
    }

    /// <summary>
    /// Moves the player's hand, which lies over the own spell row, off what is clicked there. A click on another place, an answer or a new turn brings it
    /// back, but no click does while zones are offered.
    /// </summary>
    private void ClearWayTo(GPS place)
    {
        if (!Zones.IsOpen) session.Table.HideMyHandCard = place is { controller: 0, location: CardLocation.SpellZone, sequence: < 5 };
    }

    private void ClearWayForButtons()
    {
        if (buttons.Row.Count > 0) session.Stage.HidePhaseBanner();
    }

    /// <summary>Draws lines to the card's equipped and targeted cards, which stay until the next press.</summary>
    private void ShowLinks(GameCard card)
    {
        var start = session.Table.PositionOf(card.p);
        if (card.equipedCard is { p.IsOnField: true } bearer) session.Stage.ShowEquipLine(start, session.Table.PositionOf(bearer.p));
        session.Stage.ShowTargetLines(start, card.targets);
    }

    private void OnZoneClicked(PlaceSelector place)
    {
        if (session.Table.SuppressCardClicks || Zones.Toggle(place.p)) return;
        if (place.FindCardInThisPlace(session.Cards) is { } card)
        {
            session.Table.ViewOf(card).OnClick();
            return;
        }
        session.Table.Selected?.NotClickThis();
        ClearWayTo(place.p);
        if (place.p.InLocation(CardLocation.Deck | CardLocation.Extra))
        {
            Sounds.PlaySE("SE_DUEL_SELECT");
            OpenPile(place.p);
        }
        else
        {
            hud.CardDescription.Hide();
            hud.CardList.Hide();
        }
    }

    private void OpenPile(GPS pile)
    {
        hud.CardList.Show(session.Cards.GCS_GetLocationCards(pile.controller, pile.location), pile.location, pile.controller);
        Actions.ShowForPile(pile);
    }

    private void ClearResponse()
    {
        if (!this.Alive()) return;
        buttons.Hide();
        Field.End();
        Zones.End();
        session.Table.HideMyHandCard = false;
        Targets.Clear();
        Drag.CancelDrag();
        hud.CloseHint();
        hud.currentPopup?.Hide();
    }
}
