using System.Globalization;
using Corvane3.Loop;
using Corvane3.Media.Looks;

namespace Corvane3;

/// <summary>The catalog of what players can choose for their side of the table.</summary>
public sealed partial class Items
{
    public const int CODE_NONE = 0, CODE_SAME = 8888, CODE_DIY = 9998, CODE_RANDOM = 9999, CODE_DEFAULT_DECK_CASE = 1080001, CODE_DEFAULT_PROTECTOR = 1070001;

    private readonly Dictionary<ItemType, List<Item>> lists = Enum.GetValues<ItemType>().ToDictionary(kind => kind, _ => new List<Item>());
    private readonly Dictionary<int, Item> byCode = [];
    private readonly int[] lastMats = new int[4];
    private string language = "", lastFrame = "";

    /// <param name="lines">Codes, single or as a range, and behind them the path in which "{code}" stands for the code.</param>
    public Items(IEnumerable<string> lines)
    {
        foreach (var line in lines.Select(line => line.Trim()))
            if (line.Length > 0 && line[0] != '#') Add(line);
    }

    public enum ItemType { Unknown, Wallpaper, Face, Frame, Protector, Mat, Grave, Stand, Mate, Case }

    /// <summary>The catalog has its texts.</summary>
    public static bool initialized => Program.Current?.items is { language.Length: > 0 };

    /// <summary>The frame that was drawn last where any frame would do.</summary>
    public static string lastRandomFrameID => Program.Current?.items.lastFrame ?? "";

    [Contract] public List<Item> wallpapers => lists[ItemType.Wallpaper];
    public List<Item> faces => lists[ItemType.Face];
    public List<Item> frames => lists[ItemType.Frame];
    [Contract] public List<Item> protectors => lists[ItemType.Protector];
    public List<Item> mats => lists[ItemType.Mat];
    [Contract] public List<Item> graves => lists[ItemType.Grave];
    public List<Item> stands => lists[ItemType.Stand];
    public List<Item> mates => lists[ItemType.Mate];
    [Contract] public List<Item> cases => lists[ItemType.Case];

    public static bool ListHaveNone(ItemType kind) => kind is ItemType.Wallpaper or ItemType.Stand or ItemType.Mate;

    public static bool ListHaveRandom(ItemType kind) => kind != ItemType.Unknown;

    public static bool ListHaveSame(ItemType kind) => kind is ItemType.Grave or ItemType.Stand;

    public static bool ListHaveDIY(ItemType kind) => kind == ItemType.Face;

    /// <summary>Gives the items their texts, and again after a change of the language. Settings that name items begin with the first of a kind.</summary>
    public void Initialize()
    {
        DataFolder.Current.Config.FirstItem = FirstOf;
        if (language == Language.GetConfig()) return;
        language = Language.GetConfig();
        foreach (var item in byCode.Values) item.ReadTexts(language);
    }

    public IReadOnlyList<Item> ListOf(ItemType kind) => lists[kind];

    public Item? Find(int code) => byCode.GetValueOrDefault(code);

    /// <summary>Each one is as likely as the others. One that is not ready is never drawn.</summary>
    public Item GetRandomItem(ItemType kind)
    {
        var ready = lists[kind].FindAll(item => !item.notReady);
        var drawn = ready[Frame.Random.Next(ready.Count)];
        if (kind == ItemType.Frame) lastFrame = $"{drawn.id}";
        return drawn;
    }

    /// <summary>
    /// Where an item lies. Seats are numbered from 0; a grave or stand can follow the mat that its seat got last, and the opponent's mat that of the player.
    /// </summary>
    public string GetAssetPath(string code, ItemType kind, int seat)
    {
        var item = NumberOf(code) switch
        {
            CODE_RANDOM => GetRandomItem(kind),
            CODE_SAME when kind == ItemType.Mat => Find(lastMats[0]),
            CODE_SAME => lists[kind].Find(other => Motif.Of(other.id) == Motif.Of(lastMats[seat])),
            var number => Find(number),
        } ?? lists[kind][0];
        if (kind == ItemType.Mat) lastMats[seat] = item.id;
        return item.path;
    }

    /// <summary>
    /// The item whose looks a code has. Other players can name thousands of codes that the catalog lacks, and what is painted for them is kept: unless the
    /// player has a file for it, such a code shares the looks of a listed item of its kind.
    /// </summary>
    /// <param name="address">Where the player's file would be.</param>
    internal string Shown(string code, string address)
    {
        var number = NumberOf(code);
        var listed = lists[KindOf(number)];
        var isKnown = listed.Count == 0 || byCode.ContainsKey(number) || Program.Current?.Assets.HasOwn(address) == true;
        return isKnown ? code : $"{listed[(number - 1) % listed.Count].id}"; // codes begin at 1, and motifs come again in this order
    }

    /// <summary>Codes come from other players too and end up in addresses: what is no plain number is -1.</summary>
    internal static int NumberOf(string code) => int.TryParse(code, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : -1;

    /// <summary>The kind by the first digits of the code.</summary>
    public static ItemType KindOf(int code) => (code / 10000) switch
    {
        113 => ItemType.Wallpaper,
        101 => ItemType.Face,
        103 => ItemType.Frame,
        107 => ItemType.Protector,
        109 => ItemType.Mat,
        110 => ItemType.Grave,
        111 => ItemType.Stand,
        100 => ItemType.Mate,
        108 => ItemType.Case,
        _ => ItemType.Unknown,
    };

    /// <summary>The settings call a mat a field.</summary>
    private string FirstOf(string kind) => $"{lists[kind == "Field" ? ItemType.Mat : Enum.Parse<ItemType>(kind)][0].id}";

    private void Add(string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        foreach (var codes in words[..^1])
        {
            var ends = codes.Split('-');
            if (!int.TryParse(ends[0], out var first) || !int.TryParse(ends[^1], out var last) || KindOf(first) == ItemType.Unknown)
                throw new FormatException($"\"{line}\" names no items.");
            for (var code = first; code <= last; code++)
            {
                var item = new Item(code, words[^1].Replace("{code}", $"{code}", StringComparison.Ordinal));
                byCode.Add(code, item);
                lists[KindOf(code)].Add(item);
            }
        }
    }
}
