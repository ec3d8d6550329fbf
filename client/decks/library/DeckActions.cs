using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI.Popup;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The popups that change the deck library, shared by the page and the classic view. Every failure is shown to the player.</summary>
public sealed class DeckActions(IDeckLibraryView view)
{
    private const double PopupCloseSeconds = 0.6;

    private static UIManager Ui => Program.instance.ui_;

    public static string GroupTitle(string group) => group == "" ? InterString.Get("默认分组") : group;

    /// <summary>Shows a list of actions.</summary>
    public static void ShowMenu(string title, string text, params (Choice Choice, Action Run)[] entries) =>
        Ui.Choose(title, text, [.. entries.Select(entry => entry.Choice)], index => entries[index].Run());

    /// <summary>Offers the root group and all others, except one.</summary>
    public static void ChooseGroup(string title, string except, Action<string> onChosen)
    {
        var groups = DeckStore.GetGroupNames().Prepend("").Where(group => group != except).ToList();
        if (groups.Count == 0) Notify.Warn(InterString.Get("还没有其他分组。"));
        else Ui.Choose(title, "", [.. groups.Select(group => new Choice(GroupTitle(group)))], index => onChosen(groups[index]));
    }

    public static bool Move(DeckKey deck, string target) => Check(DeckStore.MoveDeck(deck.Name, deck.Group, target), NameTakenIn(deck));

    public static bool Copy(DeckKey deck, string target) => Check(DeckStore.CopyDeck(deck.Name, deck.Group, target), NameTakenIn(deck));

    /// <summary>Deletes the files and their cloud copies. Returns the decks that are gone.</summary>
    public static List<DeckKey> Delete(params IEnumerable<DeckKey> decks)
    {
        var ids = decks.ToDictionary(deck => deck, CloudIdOf);
        var deleted = ids.Keys.Where(deck => Check(DeckStore.DeleteDeck(deck.Group, deck.Name))).ToList();
        DeleteCloudCopies(deleted.Select(deck => ids[deck]));
        return deleted;
    }

    public void CreateGroup() => AskName(InterString.Get("添加新卡组分组"), "", name =>
    {
        if (Check(DeckStore.CreateGroup(name))) view.ShowGroup(name);
    });

    public void RenameGroup(string group) => AskName(InterString.Get("重命名分组"), group, name =>
    {
        if (name != group && Check(DeckStore.RenameGroup(group, name))) view.ShowGroup(name);
    });

    /// <summary>Asks first unless the folder is empty.</summary>
    public void DeleteGroup(string group)
    {
        if (DeckStore.IsGroupEmpty(group))
        {
            Delete();
            return;
        }
        var question = DeckStore.GetDeckNames(group).Count is > 0 and var count
            ? InterString.Get("该卡组分类包含[?]个卡组，是否确认删除？", $"{count}")
            : InterString.Get("该分组没有卡组，但含有其他文件。是否一并删除？");
        ConfirmDeletion(InterString.Get("删除分组"), question, Delete);

        void Delete()
        {
            var ids = DeckStore.GetDeckNames(group).Select(name => CloudIdOf(new DeckKey(group, name))).ToList();
            var isDeleted = Check(DeckStore.DeleteGroup(group));
            if (isDeleted) DeleteCloudCopies(ids);
            view.ShowGroup(isDeleted && view.deckType == group ? "" : view.deckType);
        }
    }

    /// <summary>The new deck is filled from the clipboard, and becomes the deck in use.</summary>
    public void CreateDeck(string group) => AskName(InterString.Get("请输入卡组名。@n创建卡组时会自动导入剪切板中的卡组码。"), "", name =>
    {
        var deck = new DeckKey(group, name);
        if (deck.Exists) Tween.Wait(PopupCloseSeconds).For((Component)view).OnRealTime().OnComplete(() => ConfirmOverwrite(deck));
        else WriteDeck(deck, overwrite: false);
    });

    public void OpenGroupMenu(string group) => ShowMenu(InterString.Get("分组操作"), group,
        (new(InterString.Get("重命名分组"), "b"), () => RenameGroup(group)),
        (new(InterString.Get("删除分组"), "r"), () => DeleteGroup(group)));

    public void OpenDeckMenu(DeckKey deck) => ShowMenu(InterString.Get("卡组操作"), deck.Name,
        (new(InterString.Get("重命名卡组"), "b"), () => RenameDeck(deck)),
        (new(InterString.Get("移动到分组"), "b"), () => Transfer(deck, Move)),
        (new(InterString.Get("复制到分组"), "b"), () => Transfer(deck, Copy)),
        (new(InterString.Get("删除卡组"), "r"), () => DeleteDeck(deck)));

    private void ConfirmOverwrite(DeckKey deck)
    {
        if (!Program.instance.deckSelector.showing) return;
        Ui.Confirm(InterString.Get("该卡组名已存在"), InterString.Get("该卡组名的文件已存在，是否直接覆盖创建？"),
            InterString.Get("覆盖"), InterString.Get("取消"), warning: true, onYes: () => WriteDeck(deck, overwrite: true));
    }

    private void WriteDeck(DeckKey deck, bool overwrite)
    {
        var result = DeckStore.CreateDeck(deck.Group, deck.Name, Ui.Node.Tree!.Events.Clipboard.Text, overwrite);
        if (!Check(result, otherwise: InterString.Get("创建卡组失败！请检查文件夹权限。"))) return;
        Config.SetConfigDeck(deck.ToString(), needCheck: false);
        view.ShowGroup(deck.Group);
    }

    private void RenameDeck(DeckKey deck) => AskName(InterString.Get("重命名卡组"), deck.Name, name =>
    {
        if (name != deck.Name && Check(DeckStore.RenameDeck(deck.Group, deck.Name, name))) view.RefreshList();
    });

    private void Transfer(DeckKey deck, Func<DeckKey, string, bool> transfer) => ChooseGroup(InterString.Get("选择分组"), deck.Group, target =>
    {
        if (transfer(deck, target)) view.RefreshList();
    });

    private void DeleteDeck(DeckKey deck) => ConfirmDeletion(InterString.Get("删除卡组"), InterString.Get("是否确认删除卡组「[?]」？", deck.Name), () =>
    {
        Delete(deck);
        view.RefreshList();
    });

    private static string CloudIdOf(DeckKey deck) => DeckStore.TryRead(deck)?.deckId ?? "";

    private static void DeleteCloudCopies(IEnumerable<string> ids)
    {
        if (ids.Where(id => id != "").ToList() is { Count: > 0 } known) Program.instance.OnlineDecks?.DeleteDecks(known);
    }

    private static void AskName(string title, string initial, Action<string> onName) => Ui.Prompt(title, initial, onName, validation: ValidationType.Path);

    private static void ConfirmDeletion(string title, string question, Action onYes) =>
        Ui.Confirm(title, question, InterString.Get("确认"), InterString.Get("取消"), warning: true, onYes: onYes);

    private static string NameTakenIn(DeckKey deck) => InterString.Get("操作失败，目标分组已存在同名卡组：[[?]]。", deck.Name);

    /// <summary>Returns whether the change succeeded; if not, tells the player why.</summary>
    private static bool Check(DeckStore.Result result, string? nameTaken = null, string? otherwise = null)
    {
        if (result.ok) return true;
        Notify.Warn(result.error switch
        {
            DeckStore.ERR_INVALID_NAME => InterString.Get("名称不能为空，不能以句点开头，也不能是系统保留的名称。"),
            DeckStore.ERR_GROUP_EXISTS => InterString.Get("该分组已存在！"),
            DeckStore.ERR_GROUP_MISSING => InterString.Get("该分组已不存在。"),
            DeckStore.ERR_DECK_EXISTS => nameTaken ?? InterString.Get("该卡组名已存在"),
            DeckStore.ERR_DECK_MISSING => InterString.Get("卡组文件不存在。"),
            DeckStore.ERR_BAD_CLIPBOARD => InterString.Get("剪切板中的卡组码或链接无法读取，未创建卡组。"),
            _ => otherwise ?? InterString.Get("操作失败！请检查文件夹权限。"),
        });
        return false;
    }
}
