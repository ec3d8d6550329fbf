using System.Collections.Concurrent;
using Corvane3.Engine.Drawing;
using Corvane3.UI;

namespace Corvane3;

public sealed partial class Items
{
    /// <summary>Whose picture a player's own face shows: mine, the opponent's, my partner's, the other partner's.</summary>
    private static readonly string[] OwnPictures = [Appearance.meString, Appearance.opString, Appearance.meTagString, Appearance.opTagString];

    private readonly ConcurrentDictionary<string, Task<Sprite?>> icons = new();

    /// <summary>Where an item's icon lies: size 0 for lists, 1 for a larger one, 2 for the largest.</summary>
    public string GetIconAddress(string code, int size)
    {
        var number = NumberOf(code);
        var kind = KindOf(number);
        return number switch
        {
            CODE_RANDOM => "Menu-Random",
            CODE_SAME => "Menu-Same",
            <= CODE_NONE => "Menu-NoImage",
            CODE_DIY => "Menu-DIY",
            _ => IconWord(kind) + (kind == ItemType.Case ? $"{number}"[3..] : $"{number}") + kind switch
            {
                ItemType.Mat or ItemType.Grave or ItemType.Stand => size == 2 ? "_HD" : "_SD",
                ItemType.Face or ItemType.Frame or ItemType.Case => size switch { 1 => "_L_SD", 2 => "_L_HD", _ => "" },
                _ => "",
            },
        };
    }

    /// <summary>Null if there is nothing to be seen at the icon's address.</summary>
    public Task<Sprite?> LoadItemIconAsync(string code, ItemType kind) => LoadItemIconAsync(code, 0);

    /// <summary>The icon in one of the sizes of <see cref="GetIconAddress"/>.</summary>
    public Task<Sprite?> LoadItemIconAsync(string code, int size) => LoadIcon(GetIconAddress(Shown(code, GetIconAddress(code, size)), size));

    public Task<Sprite?> TryLoadItemIconAsync(string code, ItemType kind) =>
        Program.Current?.Assets.Has(GetIconAddress(code, 0)) == true ? LoadItemIconAsync(code, kind) : Task.FromResult<Sprite?>(null);

    /// <summary>The icon of what a code comes to for a seat: chance draws, and a picture of one's own is read from the data folder.</summary>
    public async Task<Sprite?> LoadConcreteItemIconAsync(string code, ItemType kind, int seat)
    {
        if (code == $"{CODE_RANDOM}") code = $"{GetRandomItem(kind).id}";
        if (code != $"{CODE_DIY}") return await LoadItemIconAsync(code, kind);
        return await CustomPicture.LoadAsync(OwnPictures[seat]) is { } own
            ? new Sprite(TextureProcessor.CropToHead(own))
            : await LoadItemIconAsync($"{faces[0].id}", ItemType.Face);
    }

    /// <summary>The icon at <see cref="GetDeckCaseAddress"/>.</summary>
    public Task<Sprite?> LoadDeckCaseIconAsync(int code, string suffix) => LoadIcon(GetDeckCaseAddress(code, suffix));

    /// <summary>Where the icon of a deck case lies.</summary>
    /// <param name="suffix">The size and whether the case is open: nothing, "_L_SD", "_L_HD" or "_Open_L_HD".</param>
    public string GetDeckCaseAddress(int code, string suffix)
    {
        if (KindOf(code) != ItemType.Case) code = CODE_DEFAULT_DECK_CASE;
        return AddressOf(Shown($"{code}", AddressOf($"{code}")));

        string AddressOf(string shown) => $"DeckCase{shown[3..]}{suffix}";
    }

    private Task<Sprite?> LoadIcon(string address)
    {
        var loading = icons.GetOrAdd(address, static address => Load(address));
        if (loading.IsFaulted) icons.TryRemove(address, out _); // the next one to ask tries again
        return loading;
    }

    private static async Task<Sprite?> Load(string address) =>
        Program.Current is { } program && await program.Assets.Catalog.LoadAsync<Texture>(address) is { } texture ? new Sprite(texture) : null;

    private static string IconWord(ItemType kind) => kind switch
    {
        ItemType.Wallpaper => "WallPaperIcon",
        ItemType.Face => "ProfileIcon",
        ItemType.Frame => "ProfileFrame",
        ItemType.Protector => "ProtectorIcon",
        ItemType.Mat => "FieldIcon",
        ItemType.Grave => "FieldObjIcon",
        ItemType.Stand => "FieldAvatarBaseIcon",
        ItemType.Case => "DeckCase",
        _ => "", // companions have their bare code
    };
}
