using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The rows of the tabs that act on files: Import and Export, and Expansions.</summary>
internal static class DataPages
{
    private static Program Game => Program.instance;

    public static SettingSection[] Port() =>
    [
        new("导入",
            Operation("Import", "导入文件", "卡组、回放、扩展卡包、卡图与动态卡图", () => PortHelper.ImportFiles().Forget()),
            new ActionSetting("ImportBG", "导入背景图", "用自己的图片作为菜单背景", () => PortHelper.ImportBG().Forget())),
        new("导出",
            new ActionSetting("ExportDeck", "导出卡组", "将所有卡组连同分组复制到一个文件夹", () => PortHelper.ExportAllDecks().Forget()),
            new ActionSetting("ExportReplay", "导出回放", "将所有回放复制到一个文件夹", () => PortHelper.ExportAllReplays().Forget()),
            new ActionSetting("ExportPicture", "导出已保存的卡图", "将它们移动到一个文件夹", () => PortHelper.ExportAllPictures().Forget())),
        new("清空",
            Clearing("ClearPicture", "删除导入的卡图", "是否确认删除所有导入的卡图？", ImportedFiles.ClearPictures),
            Clearing("ClearArtVideos", "删除动态卡图", "是否确认删除所有的动态卡图？@n您可以在系统设置中选择关闭动态卡图的显示。", ImportedFiles.ClearVideos)),
    ];

    public static SettingSection[] Expansions(PackDownloads downloads) =>
    [
        new("扩展卡包",
            new SwitchSetting("Expansions", "使用扩展卡包", "将已安装卡包中的卡加入游戏")
            {
                Label = "ExpansionSupport", Words = ("是", "否"), Guard = SettingGuards.Option, Apply = () => Game.InitializeForDataChange(),
            },
            Operation("UpdatePrerelease", "更新先行卡", "获取尚未发售的卡", Game.setting.UpdatePrerelease) with { Status = () => downloads.PrereleaseStatus },
            Operation("DonwloadZPK", "下载卡包", "从网址安装.zpk或.zip文件", Game.setting.DownloadZPK) with { Status = () => downloads.PackStatus }),
        new("清空", Clearing("ClearExpansions", "删除所有扩展卡包", "是否确认删除所有导入的扩展卡包？", ImportedFiles.ClearExpansions)),
    ];

    private static ActionSetting Operation(string label, string title, string note, Action run) =>
        new(label, title, note, run) { Guard = SettingGuards.Operation };

    private static ActionSetting Clearing(string label, string title, string question, Action clear) => Operation(label, title, "", () =>
        Game.ui_.Confirm(InterString.Get("确定清空"), InterString.Get(question), InterString.Get("确认"), InterString.Get("取消"), onYes: clear));
}
