using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Packs;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.UI;
using LumoGame.Bg;

namespace Corvane3.Duel;

/// <summary>Loads the mat, grave, stand, companion and sleeve of one side. Scenery that fails gives way to the first of its kind, then to a stand-in.</summary>
internal sealed class SideLoader(DuelSetup setup, int side, CancellationToken token)
{
    private string Suffix => side == 0 ? "_near" : "_far";

    private static Items Catalog => Program.instance.items;

    /// <summary>The nodes are put together below the mat, which is still outside every tree.</summary>
    public async Task<StageSide> LoadAsync()
    {
        var codes = SideCosmetics.Of(setup, side);
        var matLoad = LoadItem(codes.Mat, Items.ItemType.Mat); // first, because a grave or stand may follow the mat
        var graveLoad = LoadItem(codes.Grave, Items.ItemType.Grave);
        var standLoad = codes.Stand is null ? null : LoadItem(codes.Stand, Items.ItemType.Stand);
        var mate = new Node("Companion").Add<SideMate>();
        var mateLoad = mate.LoadAsync(codes.Mate);
        var sleeve = await LoadSleeve(codes.Sleeve);
        var (mat, grave, stand) = (await matLoad, await graveLoad, standLoad is null ? null : await standLoad);

        var tapArea = mat.Node.Add<HitBox>();
        (tapArea.Center, tapArea.Size) = (side == 0 ? new(38, 5, -10) : new(-38, 5, 10), new Vector3(10));
        grave.Node.SetParent(Anchor(mat, "POS_Grave"));
        stand?.Node.SetParent(Anchor(mat, "POS_AvatarStand"));
        await mateLoad;
        mate.Node.SetParent(Anchor(stand ?? mat, "POS_Avatar"));
        return new StageSide(mat, grave, stand, mate, sleeve);
    }

    private Node Anchor(BgEffectManager item, string name) => item.Node.GetChildByName(name + Suffix) ?? item.Node;

    private async Task<BgEffectManager> LoadItem(string code, Items.ItemType kind)
    {
        var (path, first) = (Catalog.GetAssetPath(code, kind, side), Catalog.ListOf(kind)[0].path);
        var node = await TryLoad(path) ?? await TryLoad(path = first) ?? StandIn.Make("");
        node.Name = Path.GetFileName(path) + Suffix; // music and sounds are chosen by the number in it
        return node.GetOrAdd<BgEffectManager>();
    }

    private Task<Node?> TryLoad(string path) => Try(path, () => ABLoader.LoadFromFileAsync($"Aetherfall/{path}{Suffix}", instantiate: true));

    private async Task<Material?> LoadSleeve(string? code)
    {
        if (code is not null && await Try(code, () => ABLoader.LoadProtectorMaterial(code, token)) is { } own) return own;
        if (!Appearance.loaded || !setup.IsContest) await Appearance.LoadSettingAssets().WaitAsync(token);
        await Frame.Until(() => Appearance.loaded, token);
        return Appearance.Assets.Protector(setup.Mode, $"{side}");
    }

    /// <summary>Null for what cannot be loaded; the failure is logged.</summary>
    public static async Task<T?> Try<T>(string name, Func<Task<T?>> load) where T : class
    {
        try
        {
            return await load();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error($"The item {name} cannot be loaded", failure);
            return null;
        }
    }
}
