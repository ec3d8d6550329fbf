using System.Numerics;
using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A list of options. Where several are wanted, their answers are flags and are sent together.</summary>
public sealed class PopupDuelSelection : PopupDuel
{
    private const float MinRowHeight = 68, RowPadding = 28, Gap = 10, MaxListHeight = 560, TextInset = 48;

    private readonly HashSet<int> picked = [];

    public ScrollArea scrollRect { get; set; } = null!;

    [NotCopied]
    public IReadOnlyList<PromptOption> Options { get; set; } = [];

    /// <summary>How many options make an answer.</summary>
    [NotCopied]
    public int Count { get; set; } = 1;

    public override void InitializeSelections()
    {
        RefreshTitle();
        var content = scrollRect.Content!;
        var listHeight = 0f;
        foreach (var option in Options) listHeight += AddRow(option, content, listHeight) + Gap;
        content.SizeDelta = content.SizeDelta with { Y = listHeight };
        window!.SizeDelta += new Vector2(0, Math.Min(listHeight, MaxListHeight));
        MakeRoomForTitle(scrollRect.Rect!);
    }

    private float AddRow(PromptOption option, RectTransform content, float top)
    {
        var row = content.Node.AddView("UI/PopupDuelSelectionItem");
        var (button, label) = (row.Get<Button>()!, row.GetInChildren<Label>().First());
        label.Text = option.Text;
        var rowHeight = Math.Max(MinRowHeight, label.PreferredSize(row.Rect!.SizeDelta.X - TextInset).Y + RowPadding);
        (row.Rect.SizeDelta, row.Rect.AnchoredPosition) = (row.Rect.SizeDelta with { Y = rowHeight }, new Vector2(0, -top));
        button.Clicked.Add(_ => AnswerInList(button, () => Choose(option, row)));
        defaultSelect ??= button;
        return rowHeight;
    }

    private void Choose(PromptOption option, Node row)
    {
        if (option.Response is not { } response)
        {
            OnCancel();
            return;
        }
        if (!picked.Remove(response)) picked.Add(response);
        row.GetChildByName("Picked")!.Active = picked.Contains(response);
        RefreshTitle();
        if (picked.Count >= Count) SendReturn(picked.Aggregate((flags, flag) => flags | flag));
    }

    private void RefreshTitle() => title!.Text = Count > 1 ? $"{selections[0]}  ({picked.Count}/{Count})" : selections[0];
}
