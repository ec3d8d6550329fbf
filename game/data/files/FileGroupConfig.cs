using System.Text.Json.Serialization;

namespace Corvane3.Data;

/// <summary>
/// The file groups, as "Data/FileGroups.json" holds them. People may edit it to keep their files elsewhere.
/// The Chinese notes are for them and belong to the file; the summaries here say the same.
/// </summary>
public sealed class FileGroupConfig
{
    public const string SavePath = "Data/FileGroups.json";

    public string[] zipExtensions { get; set; } = [".zip", ".zpk"];

    /// <summary>Expansions and other archives.</summary>
    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
    public FileGroup Expansions { get; } = new() { Note = "扩展文件等Zip文件。", Paths = ["Expansions/"], Extensions = [".zip", ".zpk"] };

    /// <summary>The archive of the card scripts that the game brings along.</summary>
    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
    public FileGroup ScriptZip { get; } = new() { Note = "默认lua脚本文件zip。", Paths = ["Data/script.zip"], Extensions = [".zip"] };

    /// <summary>Card scripts.</summary>
    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
    public FileGroup CardScript { get; } = new() { Note = "卡片脚本。", Paths = ["script/"], Extensions = [".lua"] };

    /// <summary>Card art.</summary>
    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
    public CardFileGroup CardIllust { get; } = new() { Note = "卡片插画。", Paths = ["Picture/Art/", "art/"], Extensions = [".jpg"] };

    /// <summary>What shows inside the frame of an over-frame card; for other cards it takes the place of the usual art.</summary>
    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
    public CardFileGroup CardIllust2 { get; } = new() { Note = "卡片插画，对于超框卡是框内插画，对于非超框卡是替换默认卡牌插画的快捷方式。",
        Paths = ["Picture/Art2/", "art2/"], Extensions = [".png"] };

    /// <summary>Monsters that stand above their cards on the field.</summary>
    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
    public CardFileGroup CardCloseup { get; } = new() { Note = "怪兽立绘，决斗场地中怪兽卡上方的立绘。", Paths = ["Picture/Closeup/", "closeup/"], Extensions = [".png"] };

    /// <summary>Pictures of over-frame cards. A .jpg is the whole picture.</summary>
    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
    public CardFileGroup CardOverframe { get; } = new() { Note = "超框卡卡图，jpg格式视为完整超框卡图。", Paths = ["Picture/OverFrame/", "overframe/"], Extensions = [".jpg"] };

    /// <summary>The same with transparent parts. A .png of 512 x 1024 is a whole picture, as Aetherfall has them.</summary>
    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
    public CardFileGroup CardOverframe2 { get; } = new() { Note = "超框卡卡图，png格式视为透明卡图，512x1024的png视为Aetherfall释出的带透明通道的完整卡图。",
        Paths = ["Picture/OverFrame/", "overframe/"], Extensions = [".png"] };

    /// <summary>Whole card pictures, as card packs bring them.</summary>
    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
    public CardFileGroup CardPicture { get; } = new() { Note = "完整卡图，用于读取扩展卡包中的卡图。", Paths = ["pics/"], Extensions = [".jpg"] };

    /// <summary>Videos of animated art. They are played from the first path; those in archives are unpacked into it, unless it has them already.</summary>
    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
    public CardFileGroup CardVideo { get; } = new() { Note = "动态卡图的视频文件。zip中的视频文件必须解压才能使用，默认使用Path中的第一个作为解压路径。因此Path[0]中已存在的文件不会被解压。",
        Paths = ["Video/Art/", "video/"], Extensions = [".mp4"] };

    public IEnumerable<FileGroup> GetList(bool withExpansions)
    {
        FileGroup[] always = [ScriptZip, CardScript, CardIllust, CardIllust2, CardCloseup, CardOverframe, CardOverframe2, CardPicture, CardVideo];
        return withExpansions ? always.Prepend(Expansions) : always;
    }

    public bool IsZipFile(string path) => DataPath.EndsWithAny(path, zipExtensions);
}
