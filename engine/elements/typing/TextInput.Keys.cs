using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

public sealed partial class TextInput
{
    /// <summary>Holds without a limit of the field's own. The clipboard may have a whole book, and each letter of it is checked and inserted.</summary>
    private const int MaxLength = 10_000;

    private string startText = "";
    private string composing = "";

    /// <summary>Takes one thing that the user typed.</summary>
    public void Take(Typing typing)
    {
        if (!IsEditing) return;
        if (typing.Composing is { } unfinished) composing = unfinished;
        else if (typing.Text is { } text) Type(text);
        else Press(typing.Key, typing.Modifiers);
        ShowText();
    }

    /// <summary>Puts text in place of the selection, as far as the field takes it.</summary>
    public void Type(string text)
    {
        composing = "";
        if (IsReadOnly) return;
        var before = Text;
        if (cursor.Start != cursor.End) cursor.Insert("");
        var limit = Limit > 0 ? Limit : MaxLength;
        foreach (var rune in text.Replace("\r\n", "\n").EnumerateRunes())
        {
            if (Text.Length + rune.Utf16SequenceLength > limit) break; // no half of a surrogate pair
            foreach (var character in rune.ToString()) Type(character);
        }
        TellChange(before);
    }

    private void Type(char character)
    {
        if (character == '\r') character = '\n';
        if (character == '\n' && !IsMultiline) return;
        if (char.IsControl(character) && character != '\n') return;
        if (!kind.Takes(Text, cursor.Caret, character)) return;
        if (Validator is { } validator) character = validator(Text, cursor.Caret, character);
        if (character != '\0') cursor.Insert(character.ToString());
    }

    private void Press(Key key, KeyModifiers modifiers)
    {
        if (IsComposing) return;
        var word = modifiers.IsCommand();
        var selects = (modifiers & KeyModifiers.Shift) != 0;
        switch (key)
        {
            case Key.Left: cursor.Left(word, selects); break;
            case Key.Right: cursor.Right(word, selects); break;
            case Key.Up: MoveByLine(up: true, selects); break;
            case Key.Down: MoveByLine(up: false, selects); break;
            case Key.Home: cursor.MoveTo(word ? 0 : LineStart(), selects); break;
            case Key.End: cursor.MoveTo(word ? Text.Length : LineEnd(), selects); break;
            case Key.Backspace: Change(() => cursor.DeleteBefore(word)); break;
            case Key.Delete: Change(() => cursor.DeleteAfter(word)); break;
            case Key.Enter when IsMultiline: Type("\n"); break;
            case Key.Enter: Submit(); break;
            case Key.Escape: GiveUp(); break;
            case Key.Tab: GoOn(selects ? -1 : 1); break;
            case Key.A when word: cursor.SelectAll(); break;
            case Key.C when word: Copy(); break;
            case Key.X when word:
                Copy();
                Change(() => cursor.Insert(""));
                break;
            case Key.V when word: Type(Events!.Clipboard.Text); break;
        }
    }

    private void Change(Action change)
    {
        if (IsReadOnly) return;
        var before = Text;
        change();
        TellChange(before);
    }

    private void TellChange(string before)
    {
        if (Text == before) return;
        ShowText();
        Changed.Raise(Text);
    }

    /// <summary>Edits the next field of the same form, or the one before; after the last comes the first.</summary>
    private void GoOn(int way)
    {
        var form = (Node.GetInParents<IFocusScope>() as Component)?.Node ?? Node.Tree!.Root;
        var fields = form.GetInChildren<TextInput>().Where(field => field.CanBeUsed).ToList();
        fields[(fields.IndexOf(this) + way + fields.Count) % fields.Count].Edit();
    }

    private void GiveUp()
    {
        SetText(startText);
        EndEditing();
    }

    /// <summary>Copies the selected text, unless the field hides it, as for passwords.</summary>
    private void Copy()
    {
        if (cursor.Selected.Length > 0 && !kind.IsHidden()) Events!.Clipboard.Text = cursor.Selected;
    }

    private int LineStart() => Text.LastIndexOf('\n', Math.Max(0, cursor.Caret - 1), cursor.Caret) + 1;

    private int LineEnd() => Text.IndexOf('\n', cursor.Caret) is >= 0 and var end ? end : Text.Length;
}
