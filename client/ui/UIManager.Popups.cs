using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI.Popup;

namespace Corvane3.UI;

/// <summary>Opens popups and panels. They appear as soon as their views are there.</summary>
public sealed partial class UIManager
{
    /// <summary>The texts are title, message and choices; a choice may begin with a color letter and ":".</summary>
    public void ShowPopupSelection(List<string> texts, Action? decideAction, Action? cancelAction = null) =>
        ShowPopup<PopupSelection>("Popup/PopupSelection.prefab", popup =>
        {
            popup.args = texts;
            popup.decideAction = decideAction;
            popup.quitAction = cancelAction;
        });

    /// <summary>Lets the user choose, and tells the place of what was chosen in the list.</summary>
    public void ShowPopupSelection(string title, string message, IReadOnlyList<Choice> choices, Action<int> chosen, Action? quitAction = null) =>
        ShowPopup<PopupSelection>("Popup/PopupSelection.prefab", popup =>
        {
            popup.args = [title, message];
            popup.choices = choices;
            popup.chosenAction = chosen;
            popup.quitAction = quitAction;
        });

    /// <summary>The texts are title, message, and those of both buttons; a fifth one shows the warning sign.</summary>
    public void ShowPopupYesOrNo(List<string> texts, Action? decideAction, Action? cancelAction = null) =>
        ShowPopup<Popup.PopupYesOrNo>("Popup/PopupYesOrNo.prefab", popup =>
        {
            popup.args = texts;
            popup.decideAction = decideAction;
            popup.cancelAction = cancelAction;
        });

    /// <summary>The texts are title and message; with a third one the message stands to the left.</summary>
    public void ShowPopupConfirm(List<string> texts) =>
        ShowPopup<Popup.PopupConfirm>("Popup/PopupConfirm.prefab", popup => popup.args = texts);

    /// <summary>The texts are the title and what stands in the field at first.</summary>
    public void ShowPopupInput(List<string> texts, Action<string>? decideAction, Action? cancelAction = null, ValidationType validationType = ValidationType.None) =>
        ShowPopup<Popup.PopupInput>("Popup/PopupInput.prefab", popup =>
        {
            popup.args = texts;
            popup.decideAction = decideAction;
            popup.cancelAction = cancelAction;
            popup.validationType = validationType;
        });

    /// <summary>The texts are the title and a long text. It stands to the left at 1, and in the middle at 2.</summary>
    public void ShowPopupText(List<string> texts, int alignment = 2) =>
        ShowPopup<Popup.PopupText>("Popup/PopupText.prefab", popup =>
        {
            popup.args = texts;
            popup.alignment = alignment;
        });

    /// <summary>Makes a popup of the newer family, lets the caller fill it, and shows it.</summary>
    public void ShowPopup<T>(string address, Action<T> prepare) where T : Popup.Popup => OpenPopup(address, prepare).Forget();

    /// <summary>A menu at the side. A text without an action is the title of those below it.</summary>
    public void ShowSubMenu(List<string> menus, List<Action?> actions) => OpenSubMenu(menus, actions).Forget();

    private async Task OpenPopup<T>(string address, Action<T> prepare) where T : Popup.Popup
    {
        if (await MakeAsync(address, "A popup") is not { } node) return;
        if (node.Get<T>() is not { } made)
        {
            Log.Error($"{address} is no {typeof(T).Name}.");
            node.Destroy();
            return;
        }
        prepare(made);
        node.SetParent(popup);
        made.Show();
    }

    private async Task OpenSubMenu(List<string> menus, List<Action?> actions)
    {
        if (await MakeAsync("UIWidges/SubMenuUI.prefab", "The menu") is not { } node) return;
        node.SetParent(SidePanels);
        var menu = node.Get<SubMenu>()!;
        Holders.Open(menu);
        menu.Show(menus, actions);
    }

    /// <summary>None when there is no such view, which the log then tells.</summary>
    private async Task<Node?> MakeAsync(string address, string what)
    {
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
            Log.Info($"{address} comes too late.");
        }
        return null;
    }
}
