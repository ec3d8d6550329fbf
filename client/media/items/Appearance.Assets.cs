using Corvane3.Engine.Drawing;

namespace Corvane3.UI;

/// <summary>The static names of the loaded cosmetics. Wait for <see cref="loaded"/> before using them.</summary>
[Contract]
public sealed partial class Appearance
{
    public const string meString = "Me", opString = "Op", meTagString = "MeTag", opTagString = "OpTag";
    public const string FaceFrameMaterialCode = "1030001";

    private CosmeticCache? assets;

    public enum Condition { Duel, Watch, Replay, DeckEditor }

    /// <summary>The same assets for callers that have mode and seat as values.</summary>
    public static CosmeticCache Assets => Game.appearance.assets ??= new CosmeticCache(Game.items);

    public static bool loaded => Assets.IsLoaded;
    public static Material? matForFace => Assets.FaceFrame;
    public static Sprite? defaultFace0 => Assets.DefaultFace0;
    public static Sprite? defaultFace1 => Assets.DefaultFace1;

    public static Sprite? duelFace0 => Assets.Face(DuelMode.Duel, "0");
    public static Sprite? duelFace1 => Assets.Face(DuelMode.Duel, "1");
    public static Sprite? duelFace0Tag => Assets.Face(DuelMode.Duel, "0Tag");
    public static Sprite? duelFace1Tag => Assets.Face(DuelMode.Duel, "1Tag");
    public static Sprite? watchFace0 => Assets.Face(DuelMode.Watch, "0");
    public static Sprite? watchFace1 => Assets.Face(DuelMode.Watch, "1");
    public static Sprite? watchFace0Tag => Assets.Face(DuelMode.Watch, "0Tag");
    public static Sprite? watchFace1Tag => Assets.Face(DuelMode.Watch, "1Tag");
    public static Sprite? replayFace0 => Assets.Face(DuelMode.Replay, "0");
    public static Sprite? replayFace1 => Assets.Face(DuelMode.Replay, "1");
    public static Sprite? replayFace0Tag => Assets.Face(DuelMode.Replay, "0Tag");
    public static Sprite? replayFace1Tag => Assets.Face(DuelMode.Replay, "1Tag");

    public static Material? duelFrameMat0 => Assets.Frame(DuelMode.Duel, "0");
    public static Material? duelFrameMat1 => Assets.Frame(DuelMode.Duel, "1");
    public static Material? duelFrameMat0Tag => Assets.Frame(DuelMode.Duel, "0Tag");
    public static Material? duelFrameMat1Tag => Assets.Frame(DuelMode.Duel, "1Tag");
    public static Material? watchFrameMat0 => Assets.Frame(DuelMode.Watch, "0");
    public static Material? watchFrameMat1 => Assets.Frame(DuelMode.Watch, "1");
    public static Material? watchFrameMat0Tag => Assets.Frame(DuelMode.Watch, "0Tag");
    public static Material? watchFrameMat1Tag => Assets.Frame(DuelMode.Watch, "1Tag");
    public static Material? replayFrameMat0 => Assets.Frame(DuelMode.Replay, "0");
    public static Material? replayFrameMat1 => Assets.Frame(DuelMode.Replay, "1");
    public static Material? replayFrameMat0Tag => Assets.Frame(DuelMode.Replay, "0Tag");
    public static Material? replayFrameMat1Tag => Assets.Frame(DuelMode.Replay, "1Tag");

    public static Material? duelProtector0 => Assets.Protector(DuelMode.Duel, "0");
    public static Material? duelProtector1 => Assets.Protector(DuelMode.Duel, "1");
    public static Material? duelProtector0Tag => Assets.Protector(DuelMode.Duel, "0Tag");
    public static Material? duelProtector1Tag => Assets.Protector(DuelMode.Duel, "1Tag");
    public static Material? watchProtector0 => Assets.Protector(DuelMode.Watch, "0");
    public static Material? watchProtector1 => Assets.Protector(DuelMode.Watch, "1");
    public static Material? watchProtector0Tag => Assets.Protector(DuelMode.Watch, "0Tag");
    public static Material? watchProtector1Tag => Assets.Protector(DuelMode.Watch, "1Tag");
    public static Material? replayProtector0 => Assets.Protector(DuelMode.Replay, "0");
    public static Material? replayProtector1 => Assets.Protector(DuelMode.Replay, "1");
    public static Material? replayProtector0Tag => Assets.Protector(DuelMode.Replay, "0Tag");
    public static Material? replayProtector1Tag => Assets.Protector(DuelMode.Replay, "1Tag");

    /// <summary>Reloads what the configuration names. Returns at once while a load is under way.</summary>
    public static Task LoadSettingAssets() => Assets.LoadAsync();

    public static void ApplyFrameTexture(Material? material, Sprite? sprite)
    {
        if (sprite is not null) material?.Set(TextureManager.FrameTexture, sprite.Texture);
    }
}
