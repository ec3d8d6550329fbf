using Corvane3.Engine.Events;
using Corvane3.Loop;

namespace Corvane3.Engine.Elements;

/// <summary>
/// A field for text. It is edited while it is selected; what is typed passes the kind of text, the validator and the limit.
/// The label that shows the text is plain, so nobody can bring mark-up in.
/// </summary>
public sealed partial class TextInput : Control, IPointerClick, IDragBegin, IDrag, ISubmit
{
    private readonly TextCursor cursor = new();
    private Label? label;
    private Graphic? placeholder;
    private TextKind kind;
    private bool isSubmitted;

    /// <summary>Shows what was typed.</summary>
    public Label? Label
    {
        get => label;
        set
        {
            label = value;
            ShowText();
        }
    }

    /// <summary>Seen while the field is empty.</summary>
    public Graphic? Placeholder
    {
        get => placeholder;
        set
        {
            placeholder = value;
            ShowText();
        }
    }

    public string Text
    {
        get => cursor.Text;
        set => SetText(value);
    }

    public TextKind Kind
    {
        get => kind;
        set
        {
            kind = value;
            ShowText();
        }
    }

    /// <summary>The most characters that can be typed. 0: as many as anybody types.</summary>
    public int Limit { get; set; }

    /// <summary>If true, Enter begins a new line and does not end the input.</summary>
    public bool IsMultiline { get; set; }

    public bool IsReadOnly { get; set; }

    /// <summary>If true, selecting the field by code begins the editing. A click always does; keys and pad do only when they confirm.</summary>
    public bool EditsWhenSelected { get; set; } = true;

    /// <summary>If true, Back ends the editing and is still there for others, such as a window that asks for nothing else.</summary>
    public bool SharesBack { get; set; }

    public Rgba CaretTint { get; set; } = Rgba.White;

    public Rgba SelectionTint { get; set; } = new(0.3f, 0.5f, 0.9f, 0.5f);

    /// <summary>Checks every typed character: gets the text before it and its place, and returns the character to take, or '\0'.</summary>
    public Func<string, int, char, char>? Validator { get; set; }

    /// <summary>Raised by every change of the text, also by code.</summary>
    public Signal<string> Changed { get; } = new();

    /// <summary>The user is done: by Enter, Escape, or by going elsewhere.</summary>
    public Signal<string> Ended { get; } = new();

    /// <summary>The user pressed Enter, in a field of one line.</summary>
    public Signal<string> Submitted { get; } = new();

    /// <summary>The user emptied the field with one click.</summary>
    public Signal<string> Cleared { get; } = new();

    public bool IsEditing { get; private set; }

    public string Selected => cursor.Selected;

    /// <summary>An input method has the keys.</summary>
    internal bool IsComposing => composing.Length > 0;

    /// <summary>Changes the text, on request without telling anybody.</summary>
    public void SetText(string text, bool tells = true)
    {
        text ??= "";
        if (text == cursor.Text) return;
        cursor.SetText(text);
        ShowText();
        if (tells && IsActive) Changed.Raise(text);
    }

    /// <summary>Selects the field and lets the user type.</summary>
    public void Edit()
    {
        if (!CanBeUsed) return;
        Select();
        BeginEditing();
    }

    /// <summary>The same, behind the text that is there. One that was submitted gives way to the next.</summary>
    public void TypeOn()
    {
        var isNext = isSubmitted;
        Edit();
        if (isNext) return;
        cursor.MoveTo(Text.Length);
        ShowCaret();
    }

    /// <summary>Ends the editing and keeps the text. The field stays selected.</summary>
    public void EndEditing()
    {
        if (!IsEditing) return;
        IsEditing = false;
        composing = "";
        ShowText();
        Ended.Raise(Text);
    }

    /// <summary>Ends the editing, and hands the text over.</summary>
    public void Submit()
    {
        EndEditing();
        isSubmitted = true;
        Submitted.Raise(Text); // which may go on with the editing
    }

    /// <summary>Empties the field, which ends the input, and lets the user type on.</summary>
    public void Clear()
    {
        Edit();
        SetText("");
        EndEditing();
        Cleared.Raise(Text);
        Edit();
    }

    public void SelectAll()
    {
        cursor.SelectAll();
        ShowCaret();
    }

    public override void OnSelected(SelectionEvent e)
    {
        base.OnSelected(e);
        if (e.Cause == SelectionCause.Code && EditsWhenSelected && CanBeUsed) BeginEditing();
    }

    public override void OnDeselected(SelectionEvent e)
    {
        base.OnDeselected(e);
        EndEditing();
    }

    public void OnSubmit(SelectionEvent e)
    {
        if (CanBeUsed) BeginEditing();
    }

    /// <summary>Handles keys and pad. While the field is edited, the arrows move its caret instead.</summary>
    public override void OnMove(MoveEvent e)
    {
        if (!IsEditing) base.OnMove(e);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowText();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        EndEditing();
    }

    /// <summary>What is written so far stays if the player gives up what comes next.</summary>
    public void Keep() => startText = Text;

    private void BeginEditing()
    {
        if (IsEditing) return;
        IsEditing = true;
        isSubmitted = false;
        Keep();
        cursor.SelectAll();
        ShowText();
    }
}
