using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using static Corvane3.Items;

namespace Corvane3.UI;

/// <summary>The loaded faces, frames and sleeves that the configuration names, by mode and seat. Main thread only.</summary>
public sealed class CosmeticCache(Items items)
{
    private const string DefaultFaceCode0 = "1010039", DefaultFaceCode1 = "1010001";

    private readonly Dictionary<string, Sprite> faces = [];
    private readonly Dictionary<string, Material> materials = [];
    private bool isLoading;

    /// <summary>The last load has ended, whatever it brought.</summary>
    public bool IsLoaded { get; private set; }

    public Material? FaceFrame { get; private set; }

    public Sprite? DefaultFace0 { get; private set; }

    public Sprite? DefaultFace1 { get; private set; }

    public Sprite? Face(DuelMode mode, string seat) => faces.GetValueOrDefault(SeatOptions.Item(mode, "Face", seat).Key);

    public Material? Frame(DuelMode mode, string seat) => materials.GetValueOrDefault(SeatOptions.Item(mode, "Frame", seat).Key);

    public Material? Protector(DuelMode mode, string seat) => materials.GetValueOrDefault(SeatOptions.Item(mode, "Protector", seat).Key);

    /// <summary>Loads everything, one item after another. False, at once, while a load is under way.</summary>
    public async Task<bool> LoadAsync()
    {
        if (isLoading) return false;
        (isLoading, IsLoaded) = (true, false);
        try
        {
            FaceFrame = await LoadOrFirst(Appearance.FaceFrameMaterialCode, ItemType.Frame, ABLoader.LoadFrameMaterial);
            await Fill(faces, ItemType.Face, LoadFace);
            DefaultFace0 = await LoadOrFirst(DefaultFaceCode0, ItemType.Face, code => LoadFace(code, 0));
            DefaultFace1 = await LoadOrFirst(DefaultFaceCode1, ItemType.Face, code => LoadFace(code, 0));
            await Fill(materials, ItemType.Frame, (code, _) => LoadFrame(code));
            await Fill(materials, ItemType.Protector, (code, _) => ABLoader.LoadProtectorMaterial(code));
        }
        finally
        {
            (isLoading, IsLoaded) = (false, true);
        }
        return true;
    }

    /// <summary>Reloads the one face, frame or sleeve that was just chosen. Dropped if another is chosen meanwhile.</summary>
    public Task ReloadAsync(DuelMode mode, ItemType kind, string seat)
    {
        var option = SeatOptions.Item(mode, $"{kind}", seat);
        return kind switch
        {
            ItemType.Face => LoadInto(faces, option, kind, code => LoadFace(code, SeatNumber(seat))),
            ItemType.Frame => LoadInto(materials, option, kind, LoadFrame),
            ItemType.Protector => LoadInto(materials, option, kind, code => ABLoader.LoadProtectorMaterial(code)),
            _ => Task.CompletedTask,
        };
    }

    private static int SeatNumber(string seat) => SeatOptions.Seats.TakeWhile(other => other != seat).Count();

    private Task<Sprite?> LoadFace(string code, int seat) => items.LoadConcreteItemIconAsync(code, ItemType.Face, seat);

    /// <summary>The icon comes first: it makes the draw for a random frame, and the material follows that.</summary>
    private async Task<Material?> LoadFrame(string code)
    {
        var icon = await items.LoadConcreteItemIconAsync(code, ItemType.Frame, 0);
        var material = await ABLoader.LoadFrameMaterial(code);
        Appearance.ApplyFrameTexture(material, icon);
        return material;
    }

    private async Task Fill<T>(Dictionary<string, T> cache, ItemType kind, Func<string, int, Task<T?>> load) where T : class
    {
        foreach (var mode in Enum.GetValues<DuelMode>())
        {
            foreach (var (number, seat) in SeatOptions.Seats.Index())
                await LoadInto(cache, SeatOptions.Item(mode, $"{kind}", seat), kind, code => load(code, number));
        }
    }

    private async Task LoadInto<T>(Dictionary<string, T> cache, ItemOption option, ItemType kind, Func<string, Task<T?>> load) where T : class
    {
        var code = Config.Get(option);
        if (await LoadOrFirst(code, kind, load) is { } asset && Config.Get(option) == code) cache[option.Key] = asset;
    }

    /// <summary>An item that cannot be loaded is replaced by the first of its kind.</summary>
    private async Task<T?> LoadOrFirst<T>(string code, ItemType kind, Func<string, Task<T?>> load) where T : class =>
        await TryLoad(code, load) ?? await TryLoad($"{items.ListOf(kind)[0].id}", load);

    private static async Task<T?> TryLoad<T>(string code, Func<string, Task<T?>> load) where T : class
    {
        try
        {
            return await load(code);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error($"The item {code} cannot be loaded", failure);
            return null;
        }
    }
}
