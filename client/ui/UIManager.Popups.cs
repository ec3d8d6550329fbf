using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI.Popup;

namespace Corvane3.UI;

/// <summary>Opens popups and panels. Each appears as soon as its view has loaded.</summary>
public sealed partial class UIManager
{
    /// <summary>How many popups may be on their way. A server can ask for thousands in a moment, and whoever sees so many reads none.</summary>
    private const int MaxLoadingPopups = 10;

    private int loadingPopups, lastPopup;

    /// <summary>Asks a yes-or-no question. Closing the popup with Back calls neither action.</summary>
    /// <param name="stay">The caption of a button that does the same, for where neither answer leaves things as they are.</param>
    /// <param name="canWait">Whether Back, or a click beside it, puts the question off.</param>
    public void Confirm(
        string title, string text, string yes, string no,
        bool warning = false, Action? onYes = null, Action? onNo = null, string stay = "", bool canWait = true) =>
        ShowPopup<Popup.PopupYesOrNo>("Popup/PopupYesOrNo.prefab", popup =>
        {
            popup.args = [title, text, yes, no];
            popup.IsWarning = warning;
            popup.decideAction = onYes;
            popup.cancelAction = onNo;
            popup.StayText = stay;
            popup.cancelCallHide = canWait;
        });

    /// <summary>Shows a message with one button.</summary>
    public void Alert(string title, string text, bool alignLeft = false, bool hasMarkup = false) =>
        ShowPopup<Popup.PopupConfirm>("Popup/PopupConfirm.prefab", popup =>
        {
            popup.args = [title, text];
            popup.IsLeftAligned = alignLeft;
            popup.HasMarkup = hasMarkup;
        });

    /// <summary>Asks for a line of text.</summary>
    /// <param name="fallback">Shown in the empty field, and taken if it stays empty: a pad cannot type.</param>
    public void Prompt(string title, string initialText, Action<string>? onSubmit, Action? onCancel = null, ValidationType validation = ValidationType.None,
        string fallback = "") =>
        ShowPopup<Popup.PopupInput>("Popup/PopupInput.prefab", popup =>
        {
            popup.args = [title, initialText];
            popup.decideAction = onSubmit;
            popup.cancelAction = onCancel;
            popup.validationType = validation;
            popup.Fallback = fallback;
        });

    /// <summary>Shows a list and passes the index of the chosen entry. <paramref name="onClosed"/> runs after a choice too.</summary>
    /// <param name="current">The index of what is in force; less than 0 for nothing.</param>
    public void Choose(string title, string text, IReadOnlyList<Choice> choices, Action<int> onChosen, Action? onClosed = null, int current = 0) =>
        ShowPopup<PopupSelection>("Popup/PopupSelection.prefab", popup =>
        {
            popup.args = [title, text];
            popup.choices = choices;
            popup.chosenAction = onChosen;
            popup.quitAction = onClosed;
            popup.start = Math.Max(0, current);
        });

    /// <summary>Shows a long text that scrolls.</summary>
    public void ShowText(string title, string text, PopupTextAlignment alignment = PopupTextAlignment.Center) =>
        ShowPopup<Popup.PopupText>("Popup/PopupText.prefab", popup =>
        {
            popup.args = [title, text];
            popup.alignment = alignment;
        });

    /// <summary>Loads any popup by its address, lets the caller set it up, and shows it.</summary>
    public void ShowPopup<T>(string address, Action<T> prepare) where T : Popup.Popup => OpenPopup(address, prepare).Forget();

    /// <summary>Shows a side menu. An entry without an action is a heading.</summary>
    /// <param name="notes">Says more about entries whose text needs it.</param>
    public void ShowSubMenu(List<string> menus, List<Action?> actions, IReadOnlyDictionary<string, string>? notes = null) =>
        OpenSubMenu(menus, actions, notes).Forget();

    private async Task OpenPopup<T>(string address, Action<T> prepare) where T : Popup.Popup
    {
        var loading = new PendingPopup(popup);
        Holders.Open(loading);
        try
        {
            if (await MakePopupAsync(address) is not { } node) return;
            if (node.Get<T>() is not { } made)
            {
                Log.Error($"{address} is no {typeof(T).Name}.");
                node.Destroy();
                return;
            }
            prepare(made);
            node.SetParent(popup);
            made.Show();
            loading.Popup = made;
        }
        finally
        {
            loading.IsLoading = false;
            Holders.Close(loading);
        }
    }

    /// <summary>Waits while too many are on their way. Null for one that still waits when a newer one is asked for.</summary>
    private async Task<Node?> MakePopupAsync(string address)
    {
        var number = ++lastPopup;
        if (loadingPopups == MaxLoadingPopups)
        {
            await Frame.Until(() => loadingPopups < MaxLoadingPopups || number < lastPopup);
            if (number < lastPopup) return null;
        }
        loadingPopups++;
        try { return await MakeAsync(address, "A popup"); }
        finally { loadingPopups--; }
    }

    private async Task OpenSubMenu(List<string> menus, List<Action?> actions, IReadOnlyDictionary<string, string>? notes)
    {
        if (await MakeAsync("UIWidges/SubMenuUI.prefab", "The menu") is not { } node) return;
        node.SetParent(SidePanels);
        var menu = node.Get<SubMenu>()!;
        Holders.Open(menu);
        menu.Show(menus, actions, notes);
    }

    /// <summary>Logs an error and returns null if the view cannot be loaded. Meanwhile a cover catches the second click of a double click.</summary>
    private async Task<Node?> MakeAsync(string address, string what)
    {
        var cover = new Node("Cover", popup);
        cover.Rect!.Stretch();
        cover.Add<Picture>().Tint = Rgba.Clear;
        try
        {
            var node = await Program.instance.Views.MakeAsync(address);
            if (this.Alive()) return node;
            node.Destroy();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error($"{what} cannot be shown: {address}", failure);
        }
        catch (OperationCanceledException)
        {
            Log.Info($"{address} was canceled while loading.");
        }
        finally
        {
            cover.Destroy();
        }
        return null;
    }

    /// <summary>Has the input until the popup is there, so that no key still meets the screen below.</summary>
    internal sealed class PendingPopup(Node place) : IInputHolder
    {
        public bool IsLoading { get; set; } = true;

        /// <summary>Null until it is there, and if it cannot be shown.</summary>
        public Popup.Popup? Popup { get; set; }

        /// <summary>It is there and nobody has closed it yet, or may still come.</summary>
        public bool IsOpen => IsLoading || Popup.Alive();

        public Node Node => place;

        public bool TakesInput => false;

        public void GoBack()
        {
        }

        public void Select(bool forced)
        {
        }
    }
}
