using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Rules.Messages;
using Kestrel.Duel.Recipe;

namespace Corvane3.UI;

/// <summary>The pile viewer: the cards of a pile, the top one first, or those whose effects are attached to the players.</summary>
public sealed class CardList : Component, IFlat
{
    private const double TransitionTime = 0.1;
    private const float Padding = 38, SlideDistance = 60, ButtonGap = 8;
    private const int WideColumns = 3;
    private static readonly Vector2 ItemSize = new(92, 138);

    private readonly AttachedEffects attachedEffects = new();
    private (CardLocation Location, int Controller) pile;
    private int count;
    private float usedRoom;
    private bool reopensDuelLog, isKnown;

    public RectTransform baseRect { get; set; } = null!;
    public CanvasGroup cg { get; set; } = null!;
    public Picture locationIcon { get; set; } = null!;
    public Label title { get; set; } = null!;
    public Label textCount { get; set; } = null!;
    public ScrollArea scrollRect { get; set; } = null!;
    public Grid items { get; set; } = null!;
    public Node item { get; set; } = null!;
    public Node emptyNote { get; set; } = null!;
    public Label layoutCaption { get; set; } = null!;

    public RecipeListTools tools { get; set; } = null!;

    public bool showing { get; private set; }

    public Node? FirstItem => showing ? items.Node.Children.FirstOrDefault() : null;

    public bool single => items.LimitCount == 1;

    public bool showForAttachedEffects { get; private set; }

    /// <summary>In the mobile layout the list takes the place of the duel's buttons, but not for as long as it is locked open.</summary>
    public bool TakesPlaceOfButtons => showing && Node.Tree!.HasMobileLayout && !tools.Locked;

    private bool IsOwnExtraDeck => !showForAttachedEffects && RecipeHints.IsOwnExtraList(pile.Location, pile.Controller);

    /// <summary>Whoever watches a duel sees the backs of the cards, which need no room for hints.</summary>
    private bool HasHints => isKnown && IsOwnExtraDeck;

    /// <summary>How high the panel can be.</summary>
    private float Room => Rect!.Height - (Node.Tree!.HasMobileLayout && tools.Locked ? View.Controls.Rect!.Height + ButtonGap : 0);

    private KelCoreUI View => Node.GetInParents<KelCoreUI>()!;

    public void Show(IReadOnlyList<GameCard> cards, CardLocation location, int controller)
    {
        if (location == CardLocation.Grave && View.State.cantCheckGrave)
        {
            Notify.Warn(Loc.Text("You can't look at these cards now."));
            return;
        }
        (pile, showForAttachedEffects, isKnown) = ((location, controller), false, cards.All(card => card.GetData().Id > 0));
        Open(TextureManager.container.GetLocationIcon(new CardPlace(controller, location, 0)), cards.Count);
        (title.Text, title.Tint) = (StringHelper.FormatLocation((uint)location, 0), KelCoreUI.SideColor(controller == 0));
        foreach (var card in cards.Reverse())
        {
            var added = AddItem();
            added.ShowCard(card, View.State);
            if (HasHints) RecipeListItemBadge.Attach(added, View.Session);
        }
        RelayoutForRecipeHints();
    }

    public void RelayoutForRecipeHints() => SetColumns(items.LimitCount);

    /// <param name="force">Closes it even if the player has locked it open.</param>
    public void Hide(bool force = false)
    {
        if (!showing || (tools.Locked && !force)) return;
        showing = showForAttachedEffects = cg.CatchesPointer = false;
        Slide(SlideDistance, 0).OnComplete(() =>
        {
            baseRect.Node.Active = false;
            ClearItems();
        });
        if (reopensDuelLog) View.DuelLog.Show();
        reopensDuelLog = false;
    }

    /// <summary>
    /// Closes a list whose pile has changed; a locked one shows the new cards instead. Moves elsewhere do not close it while the player reads it.
    /// A list that was opened before its cards were known shows them as soon as they are.
    /// </summary>
    public void FollowMoves(IEnumerable<CardMove> moves)
    {
        if (!showing || showForAttachedEffects) return;
        var isChanged = moves.Any(move => IsListed(move.From) || IsListed(move.To));
        if (isChanged) ShowChange();
        else if (items.Node.GetInChildren<CardListItem>().ToList() is var listed && listed.Exists(item => item.IsOutdated))
            ShowAnew([.. listed.Select(item => item.card!).Reverse()]);

        bool IsListed(GPS place) => place.controller == pile.Controller && place.InLocation(pile.Location);
    }

    /// <summary>The other player of a team goes on, with decks of their own.</summary>
    public void FollowSwap(int side)
    {
        if (!showForAttachedEffects && pile.Controller == side && pile.Location is CardLocation.Deck or CardLocation.Extra) ShowChange();
    }

    /// <summary>Closes the list, whose cards are others now; a locked one shows them.</summary>
    public void ShowChange()
    {
        if (!tools.Locked) Hide();
        else if (showing) ShowAnew(View.State.Cards.GCS_GetLocationCards(pile.Controller, pile.Location));
    }

    /// <summary>Switches between one column and three. What was seen of the list stays in sight.</summary>
    public void SwitchLayout()
    {
        var place = scrollRect.VerticalPosition;
        SetColumns(single ? WideColumns : 1);
        scrollRect.VerticalPosition = place;
    }

    public void SwitchForAttachedEffects()
    {
        if (showForAttachedEffects) Hide();
        else ShowForAttachedEffects();
    }

    public void ShowForAttachedEffects()
    {
        showForAttachedEffects = true;
        Open(TextureManager.container.listInfo, attachedEffects.Codes.Count);
        (title.Text, title.Tint) = (Loc.Text("In Effect"), textCount.Tint);
        foreach (var code in attachedEffects.Codes.Reverse()) AddItem().ShowAttachedEffect(code, attachedEffects.PlayersOf(code));
    }

    /// <inheritdoc cref="AttachedEffects.Add"/>
    public bool AddAttachedEffect(int code, int player) => Publish(attachedEffects.Add(code, player));

    /// <summary>Returns false if that side does not have the effect.</summary>
    public bool RemoveAttachedEffect(int code, int player) => Publish(attachedEffects.Remove(code, player));

    public void ResetAttachedEffects()
    {
        reopensDuelLog = false;
        tools.OnListRefreshed(isOwnExtraList: false);
        Hide();
        attachedEffects.Clear();
        Publish(true);
    }

    /// <summary>The window may get another size while the list is open.</summary>
    protected override void OnLateFrame()
    {
        if (showing && Room != usedRoom) SetColumns(items.LimitCount);
    }

    private void ShowAnew(IReadOnlyList<GameCard> cards)
    {
        var (columns, place) = (items.LimitCount, scrollRect.VerticalPosition);
        Show(cards, pile.Location, pile.Controller);
        SetColumns(columns);
        scrollRect.VerticalPosition = place;
    }

    private bool Publish(bool isChanged)
    {
        View.NumHint.SetNum(attachedEffects.Codes.Count);
        if (isChanged && showForAttachedEffects) ShowForAttachedEffects();
        return isChanged;
    }

    private void Open(Engine.Drawing.Sprite icon, int cards)
    {
        count = cards;
        ClearItems();
        tools.OnListRefreshed(HasHints || (tools.Locked && IsOwnExtraDeck));
        (locationIcon.Sprite, textCount.Text, emptyNote.Active) = (icon, $"{count}", count == 0);
        scrollRect.VerticalPosition = 1;
        if (View.DuelLog is { showing: true } log)
        {
            log.Hide(silent: true);
            reopensDuelLog = true;
        }
        if (!showing) baseRect.AnchoredPosition = baseRect.AnchoredPosition with { X = SlideDistance };
        showing = baseRect.Node.Active = cg.CatchesPointer = true;
        SetColumns(1); // a hidden panel has not got the margins of the mobile layout yet
        cg.Opacity = 0;
        Slide(0, 1);
    }

    private Sequence Slide(float x, float opacity)
    {
        Tween.KillTarget(this);
        return new Sequence().Append(baseRect.AnchoredXTo(x, TransitionTime)).Join(cg.FadeTo(opacity, TransitionTime)).For(this).OnRealTime();
    }

    private void SetColumns(int columns)
    {
        var showsTiles = HasHints && RecipeHints.TilesVisible && columns == 1;
        items.LimitCount = columns;
        items.CellSize = ItemSize * (HasHints ? RecipeHints.ExtraListItemScale : 1) + new Vector2(showsTiles ? RecipeHints.ExtraListLeftGutter : 0, 0);
        foreach (var tiles in items.Node.GetInChildren<RecipeSlotTiles>(inactive: true)) tiles.Node.Active = showsTiles;
        var rows = Math.Max(1, (count + columns - 1) / columns);
        var height = items.CellSize.Y * rows - scrollRect.Rect!.SizeDelta.Y + 2;
        usedRoom = Room;
        baseRect.SizeDelta = new Vector2(items.CellSize.X * columns + Padding, Math.Min(height, usedRoom));
        layoutCaption.Text = single ? Loc.Text("Wider") : Loc.Text("Narrower");
    }

    private CardListItem AddItem()
    {
        var copy = item.Clone(items.Node);
        copy.Active = true;
        return copy.Get<CardListItem>()!;
    }

    private void ClearItems()
    {
        foreach (var old in items.Node.Children.ToList()) old.DestroyNow();
    }
}
