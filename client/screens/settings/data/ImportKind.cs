namespace Corvane3.UI;

/// <summary>A kind of file that can be imported: its endings, its folder, and the source text that announces it.</summary>
internal sealed record ImportKind(string Folder, string Notice, params string[] Endings)
{
    private static readonly ImportKind[] All =
    [
        new(Program.PATH_DECK, "导入卡组「[?]」成功。", ".zdk"),
        new(Program.PATH_REPLAY, "导入回放「[?]」成功。", ".zrp", ".zrp3d"),
        new(Program.PATH_EXPANSIONS, "导入扩展卡文件「[?]」成功。", ".zpk", ".zip"),
        new(Program.PATH_EXPANSIONS, "导入卡片数据库「[?]」成功。", ".cdb"),
        new(Program.PATH_EXPANSIONS, "导入字段文件「[?]」成功。", ".conf"),
        new(Program.PATH_ALT_ART, "导入自定义卡图「[?]」成功。", ".png", ".jpg"),
        new(Program.PATH_VIDEO_ART, "导入动态卡图「[?]」成功。", ".mp4"),
    ];

    /// <summary>The player's own work, which is not replaced without asking.</summary>
    public bool IsPersonal => Folder is Program.PATH_DECK or Program.PATH_REPLAY;

    /// <summary>Whether the game data must be reloaded before the file is found.</summary>
    public bool NeedsReload => !IsPersonal;

    public static ImportKind? Of(string path) => Array.Find(All, kind => kind.Endings.Contains(Path.GetExtension(path).ToLowerInvariant()));

    public string TargetOf(string path) => DataFolder.Current.PathOf(Folder + Path.GetFileName(path));

    public string NoticeFor(string path) =>
        InterString.Get(Notice, Folder == Program.PATH_DECK ? Path.GetFileNameWithoutExtension(path) : Path.GetFileName(path));
}
