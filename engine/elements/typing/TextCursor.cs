using System.Globalization;

namespace Corvane3.Engine.Elements;

/// <summary>
/// A text with a caret and a selection, and what keys do to them. Letters with their marks and pairs of surrogates stay whole.
/// </summary>
public sealed class TextCursor
{
    private int caret;
    private int anchor;

    public string Text { get; private set; } = "";

    /// <summary>The character before which the caret stands.</summary>
    public int Caret => caret;

    public int Start => Math.Min(caret, anchor);

    public int End => Math.Max(caret, anchor);

    public string Selected => Text[Start..End];

    /// <summary>Takes another text. The caret stays before the same letters if they are still there, else at its index.</summary>
    public void SetText(string text)
    {
        var shift = text.EndsWith(Text[caret..], StringComparison.Ordinal) ? text.Length - Text.Length : 0;
        Text = text;
        caret = Math.Clamp(caret + shift, 0, text.Length);
        anchor = Math.Clamp(anchor + shift, 0, text.Length);
    }

    public void MoveTo(int index, bool selects = false)
    {
        caret = Math.Clamp(index, 0, Text.Length);
        if (!selects) anchor = caret;
    }

    public void SelectAll() => (anchor, caret) = (0, Text.Length);

    /// <summary>Selects the word at a place.</summary>
    public void SelectWord(int index)
    {
        if (index > 0 && index < Text.Length && !IsWord(index) && IsWord(index - 1)) index--; // it ends there
        (anchor, caret) = (index == 0 ? 0 : WordStart(Math.Min(index + 1, Text.Length)), WordEnd(index));
    }

    /// <summary>Puts text in place of the selection.</summary>
    public void Insert(string added)
    {
        var start = Start;
        Text = Text[..start] + added + Text[End..];
        MoveTo(start + added.Length);
    }

    public void Left(bool word, bool selects)
    {
        if (!selects && Start != End) MoveTo(Start);
        else MoveTo(word ? WordStart(caret) : Before(caret), selects);
    }

    public void Right(bool word, bool selects)
    {
        if (!selects && Start != End) MoveTo(End);
        else MoveTo(word ? WordEnd(caret) : After(caret), selects);
    }

    public void DeleteBefore(bool word)
    {
        if (Start == End) Left(word, selects: true);
        Insert("");
    }

    public void DeleteAfter(bool word)
    {
        if (Start == End) Right(word, selects: true);
        Insert("");
    }

    private int After(int index) =>
        index >= Text.Length ? Text.Length : index + StringInfo.GetNextTextElementLength(Text, index);

    private int Before(int index)
    {
        var before = 0;
        for (var at = 0; at < index; at = After(at)) before = at;
        return before;
    }

    private int WordStart(int index)
    {
        while (index > 0 && !IsWord(index - 1)) index--;
        while (index > 0 && IsWord(index - 1)) index--;
        return index;
    }

    private int WordEnd(int index)
    {
        while (index < Text.Length && !IsWord(index)) index++;
        while (index < Text.Length && IsWord(index)) index++;
        return index;
    }

    private bool IsWord(int index) => char.IsLetterOrDigit(Text[index]) || char.IsSurrogate(Text[index]) || Text[index] == '_';
}
