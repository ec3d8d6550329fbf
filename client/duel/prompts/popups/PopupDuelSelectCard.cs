using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>One or two rows of cards to choose from, or to look at. The rules are those of its prompt's selection.</summary>
public sealed class PopupDuelSelectCard : PopupDuel
{
    private const float TileSpacing = 156, RowHeight = 254, MinWidth = 900, MaxWidth = 1240, Margins = 60;

    private const int MaxCardsInOneRow = 8;

    /// <summary>Up to this many cards leave room for the buttons at their sides, and the lower window keeps the player's monsters in sight.</summary>
    private const int MaxCardsBetweenButtons = 2;

    private const float ButtonRowHeight = 84, FootHeight = 10, HeadHeight = 30, SideButtonWidth = 216;

    private readonly List<PopupDuelSelectCardItem> monos = [];
    private (int Index, double Time) lastPick = (-1, 0);
    private float maxWidth = MaxWidth;
    private Node? arrow;

    public ScrollArea scrollView { get; set; } = null!;

    [NotCopied]
    public CardPrompt Prompt { get; private set; } = null!;

    /// <summary>Takes the place of the brass button where an answer must not look like the right one.</summary>
    public Button btnAccept { get; set; } = null!;

    private CardSelection Selection => Prompt.Selection;

    /// <summary>Comes before the popup is shown.</summary>
    /// <param name="room">How wide it can be without lying on other panels. Further cards are scrolled to.</param>
    public void Ask(CardPrompt prompt, float room)
    {
        (Prompt, maxWidth) = (prompt, Math.Clamp(room, MinWidth, MaxWidth));
        if (!prompt.IsOffer) return;
        btnConfirm!.Node.Active = false;
        btnAccept.Node.Active = true;
        btnConfirm = btnAccept;
    }

    public override void InitializeSelections()
    {
        var rows = Selection.Cards.Count > MaxCardsInOneRow ? 2 : 1;
        var slots = PlaceTiles(rows);
        var rowWidth = slots.Select(slot => slot.Column + 1).DefaultIfEmpty().Max() * TileSpacing;
        window!.SizeDelta = new Vector2(Math.Clamp(rowWidth + Margins, MinWidth, maxWidth), window.SizeDelta.Y + (rows - 1) * RowHeight);
        var stripWidth = Math.Max(rowWidth, window.SizeDelta.X - Margins);
        scrollView.Content!.SizeDelta = scrollView.Content.SizeDelta with { X = stripWidth };
        scrollView.HorizontalBar?.Node.Active = rowWidth + Margins > maxWidth;
        var start = new Vector2((stripWidth - rowWidth + TileSpacing) / 2, 0);
        foreach (var (index, (column, row)) in slots.Index())
        {
            AddTile(index, start + new Vector2(column * TileSpacing, -row * RowHeight));
            if (!slots.Contains((column, row + 1))) monos[^1].button.Navigation.Down = btnConfirm;
        }
        SetCaption(btnConfirm, Prompt.ConfirmText);
        SetCaption(btnCancel, Prompt.CancelText);
        btnCancel!.Node.Active = Prompt.Cancel is not null;
        if (Prompt.Cancel is null) btnConfirm!.Rect!.AnchoredPosition = btnConfirm.Rect.AnchoredPosition with { X = 0 };
        else if (Selection.Cards.Count <= MaxCardsBetweenButtons) PutButtonsBeside(rowWidth);
        if (Selection is { IsSingle: true, Cards.Count: 1 } and not StepSelection) PickOnlyCard();
        Refresh();
        MakeRoomForTitle(scrollView.Rect!);
    }

    public override void GoBack()
    {
        if (Selection is CountSelection { IsComplete: true } && !Selection.Picked.Any()) Answer(OnConfirm); // cards that are only shown
        else if (Prompt.IsRevocable) Answer(OnCancel);
        else base.GoBack();
    }

    public override void OnConfirm()
    {
        if (!Selection.CanConfirm) return;
        base.OnConfirm();
        Prompt.Confirm();
    }

    public override void OnCancel()
    {
        base.OnCancel();
        Prompt.Cancel?.Invoke();
    }

    public override void Hide()
    {
        arrow?.Destroy();
        base.Hide();
    }

    private void PutButtonsBeside(float rowWidth)
    {
        var lower = new Vector2(0, ButtonRowHeight - FootHeight);
        window!.SizeDelta -= lower;
        showY -= FootHeight; // the numbers of the player's monsters leave no room above
        if (Selection.Cards.DistinctBy(card => (card.p.controller, card.p.location)).Count() == 1) LeaveOutPlace();
        scrollView.Rect!.SizeDelta += lower;
        scrollView.Rect.AnchoredPosition -= lower / 2;
        foreach (var button in (RectTransform[])[btnConfirm!.Rect!, btnCancel!.Rect!])
        {
            button.SizeDelta = button.SizeDelta with { X = SideButtonWidth };
            button.AnchoredPosition = new Vector2(Math.Sign(button.AnchoredPosition.X) * (window.SizeDelta.X + rowWidth) / 4, window.SizeDelta.Y / 3);
        }
    }

    /// <summary>Leaves out the line that tells where the cards are, so that the numbers of the player's monsters stay in sight.</summary>
    private void LeaveOutPlace()
    {
        window!.SizeDelta -= new Vector2(0, HeadHeight + 12);
        foreach (var tile in monos)
        {
            (tile.head.Node.Active, tile.sideBar.Node.Active) = (false, false);
            tile.Rect!.AnchoredPosition += new Vector2(0, HeadHeight);
        }
    }

    /// <summary>Places the tiles row by row; the cards of another place stand beside them, under its name.</summary>
    private List<(int Column, int Row)> PlaceTiles(int rows)
    {
        var slots = new List<(int Column, int Row)>();
        var starts = Enumerable.Range(0, Selection.Cards.Count).Where(StartsRun).Append(Selection.Cards.Count).ToList();
        var left = 0;
        foreach (var (start, end) in starts.Zip(starts.Skip(1)))
        {
            var columns = (end - start + rows - 1) / rows;
            slots.AddRange(Enumerable.Range(0, end - start).Select(index => (left + index % columns, index / columns)));
            left += columns;
        }
        return slots;
    }

    private bool StartsRun(int index) => index == 0
        || (Selection.Cards[index - 1].p, Selection.Cards[index].p) is var (before, place)
        && (before.controller, before.location) != (place.controller, place.location);

    private void AddTile(int index, Vector2 position)
    {
        var tile = scrollView.Content!.Node.AddView("UI/PopupDuelSelectCardItem").Get<PopupDuelSelectCardItem>()!;
        var card = Selection.Cards[index];
        (tile.Node.Name, tile.Rect!.AnchoredPosition) = ($"Tile{index}", position);
        tile.Show(card, Session.State, StartsRun(index));
        tile.button.Clicked.Add(_ => AnswerInList(tile.button, () => OnClick(index)));
        tile.item.Focused += isFocused => defaultSelect = isFocused ? tile.button : defaultSelect; // it comes back here after a look at the card
        monos.Add(tile);
    }

    /// <summary>Chooses the only card, so that one click on the button answers. The text that is being read stays: the question may be about it.</summary>
    private void PickOnlyCard()
    {
        Selection.Toggle(0);
        var panel = Node.GetInParents<KelCoreUI>()!.CardDescription;
        if (!panel.showing) panel.Show(Selection.Cards[0]);
        Aim(Selection.Cards[0]);
    }

    private void OnClick(int index)
    {
        Sounds.PlaySE("SE_MENU_SELECT_01");
        Aim(Selection.Cards[index]);
        var now = Frame.Clock.RealTime;
        if (Selection.CanRelease(index) && lastPick.Index == index && now - lastPick.Time < UserInput.DoubleClickSeconds)
        {
            if (Selection.IsSingle) OnConfirm(); // of several, the card stays chosen
            return;
        }
        lastPick = (index, now);
        var lacked = !Selection.CanConfirm;
        if (Selection is not { IsSingle: true, Cards.Count: 1, CanConfirm: true } or StepSelection) Selection.Toggle(index);
        Refresh();
        if (!UserInput.NeedDefaultSelect())
        {
            if (Selection.CanConfirm) btnConfirm!.Select(SelectionCause.Pointer); // or Enter would release the card that was clicked
        }
        else if (Selection.IsPicked(index) && !Selection.CanPick(index)) LeaveCard(index, lacked);
    }

    /// <summary>Leads keys and pad on from a chosen card, which another press would release: to the next one while cards lack, then to the button.</summary>
    private void LeaveCard(int index, bool lacked)
    {
        var others = monos.Index().Skip(index + 1).Concat(monos.Index().Take(index)).Where(other => Selection.CanPick(other.Index) && IsWanted(other.Index));
        if (others.FirstOrDefault().Item is { } next) next.button.Select(SelectionCause.Move);
        else if (Selection.CanConfirm && (lacked || Prompt.IsForMany || Selection.IsComplete)) btnConfirm!.Select(SelectionCause.Move);

        bool IsWanted(int other) => !Selection.CanConfirm || (Prompt.IsForMany && !Selection.IsComplete && Prompt.Rank(Selection.Cards[other]) <= 0);
    }

    /// <summary>Marks the card on the table, which tells two cards of one name apart.</summary>
    private void Aim(GameCard card)
    {
        arrow?.Destroy();
        arrow = card.p.IsOnField ? DuelEffects.Make("fxp_arrow_aim_001", Session.Stage.Root) : null;
        arrow?.Transform.Position = Session.Table.PositionOf(card.p);
        arrow?.Transform.Scale = CardGeometry.GetCardScale(card.p);
        if (card.p.location == CardLocation.MonsterZone) arrow?.Transform.Angles = CardGeometry.GetEffectRotaion(card.p);
    }

    private void Refresh()
    {
        title!.Text = Prompt.Title;
        btnConfirm!.Interactable = Selection.CanConfirm;
        var isOnlyShown = Selection.IsComplete && !Selection.Picked.Any();
        foreach (var (index, tile) in monos.Index()) tile.Refresh(Selection, index, isOnlyShown);
        var likeliest = monos.Zip(Selection.Cards).OrderBy(tile => Prompt.Rank(tile.Second)).FirstOrDefault().First;
        defaultSelect = Prompt is { IsOffer: true } ? btnCancel : Selection.CanConfirm ? btnConfirm : likeliest?.button;
    }
}
