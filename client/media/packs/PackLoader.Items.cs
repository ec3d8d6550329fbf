using Corvane3.Engine.Drawing;
using Corvane3.Engine.Packs;

namespace Corvane3.Media;

/// <summary>The materials of card sleeves, of which one is loaded at a time, and of profile frames.</summary>
internal sealed partial class PackLoader
{
    private const string DefaultSleeve = "1070002";
    private const int SheerQueue = 3000;

    private readonly Dictionary<string, Material> sleeves = [];
    private readonly Dictionary<string, Task<Material?>> frames = [];
    private readonly SemaphoreSlim sleeveGate = new(1, 1);
    private string? defaultSleeveShader;

    /// <summary>Loads a sleeve's material, which all callers share; null if there is no such sleeve.</summary>
    public async Task<Material?> SleeveAsync(string code, CancellationToken token)
    {
        if (defaultSleeveShader is null) await LoadSleeve(DefaultSleeve, token);
        return await LoadSleeve(code, token);
    }

    /// <summary>Every caller gets a copy. All who ask while a frame is being loaded wait for the same load, since each line of a chat asks.</summary>
    public async Task<Material?> FrameAsync(string code)
    {
        if (code == $"{Items.CODE_RANDOM}") code = Items.lastRandomFrameID;
        if (Items.NumberOf(code) < 0) return null;
        code = items.Shown(code, $"Aetherfall/Frame/ProfileFrameMat{code}");
        if (frames.GetValueOrDefault(code) is not { } loading || HasFailed(loading)) frames[code] = loading = LoadFrame($"ProfileFrameMat{code}");
        return (await loading)?.Clone();
    }

    /// <summary>Lets go of all materials that nobody shows.</summary>
    public void ForgetItems()
    {
        sleeves.Clear();
        frames.Clear();
    }

    private async Task<Material?> LoadSleeve(string code, CancellationToken token)
    {
        await sleeveGate.WaitAsync(token);
        try
        {
            if (code == $"{Items.CODE_RANDOM}") code = $"{items.GetRandomItem(Items.ItemType.Protector).id}";
            code = items.Shown(code, $"Aetherfall/Protector/{code}");
            if (sleeves.TryGetValue(code, out var known)) return known;
            if (Items.NumberOf(code) < 0 || await Task.Run(() => ReadSleeve(code, token), token) is not { } material) return null;
            if (code == DefaultSleeve) defaultSleeveShader ??= material.Shader;
            if (defaultSleeveShader is not null && material.Shader.Contains("3D", StringComparison.Ordinal)) material.Shader = defaultSleeveShader;
            material.Queue = SheerQueue;
            return sleeves[code] = material;
        }
        finally
        {
            sleeveGate.Release();
        }
    }

    private static bool HasFailed(Task<Material?> loading) => loading is { IsFaulted: true } or { IsCompletedSuccessfully: true, Result: null };

    private async Task<Material?> LoadFrame(string name)
    {
        var material = await Task.Run(() => ReadFrame(name));
        if (material is not null) TextureManager.ChangeProfileFrameMaterialWrapMode(material);
        return material;
    }

    private Material? ReadFrame(string name)
    {
        using var pack = assets.Catalog.Load<IPack>($"Aetherfall/Frame/{name}");
        return pack?.Load<Material>(name);
    }

    /// <summary>The pack named like the code has the material, and the others of the folder what it needs: all are open before it is taken.</summary>
    private Material? ReadSleeve(string code, CancellationToken token)
    {
        var folder = $"Aetherfall/Protector/{code}";
        var packs = new List<IPack>();
        try
        {
            IPack? main = null;
            foreach (var file in assets.FilesIn(folder).OrderBy(file => !IsNamed(file, code)))
            {
                token.ThrowIfCancellationRequested();
                if (assets.Catalog.Load<IPack>($"{folder}/{file}") is not { } pack) continue;
                packs.Add(pack);
                if (IsNamed(file, code)) main = pack;
            }
            if (main?.Load<Material>("PMat") is { } material) return material;
            if (!assets.Catalog.Has(folder) || assets.Catalog.Load<IPack>(folder) is not { } own) return null;
            packs.Add(own);
            return own.Load<Material>("PMat");
        }
        finally
        {
            foreach (var pack in packs) pack.Dispose();
        }
    }

    private static bool IsNamed(string file, string code) => file.Equals(code, StringComparison.OrdinalIgnoreCase);
}
