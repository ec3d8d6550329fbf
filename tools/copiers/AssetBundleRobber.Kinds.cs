namespace Corvane3.Tools.Copiers;

public sealed partial class AssetBundleRobber
{
    private const string Prefix = "assets/resourcesassetbundle", SD = "/sd/", HD = "/highend_hd/";

    public enum AssetType
    {
        None, All, AvatarStand, AvatarStandIcon, AvatarStandIconHD, Card, DeckCaseIcon, DeckCaseL, DeckCaseLHD, DeckCaseReverse, DeckCaseReverseHD,
        DeckCaseOpen, DeckCaseOpenHD, FrameIcon, FrameL, FrameLHD, FrameMat, Grave, GraveIcon, GraveIconHD, Mat, MatIcon, MatIconHD, Mate, MateIcon,
        ProfileIcon, ProfileIconL, ProfileIconLHD, MonsterCutin, Protector, Wallpaper, WallpaperIcon, Background, SpecialWin,
        BGM, SE_DUEL, SE_FIELD, SE_MATE, SE_SYS, XML,
    }

    /// <summary>True for assets that exist for each platform. Pictures, sounds and XML are the same for all, and are copied once.</summary>
    public static bool AssetIsWindowsOnly(AssetType type) => type is not (AssetType.None or AssetType.All or AssetType.AvatarStand or AssetType.Card
        or AssetType.FrameMat or AssetType.Grave or AssetType.Mat or AssetType.Mate or AssetType.MonsterCutin or AssetType.Protector
        or AssetType.Wallpaper or AssetType.Background or AssetType.SpecialWin);

    /// <summary>The first folder that the container path matches decides, even if its further tests fail.</summary>
    public static AssetType GetAssetType(string name)
    {
        if (!name.StartsWith(Prefix, StringComparison.Ordinal)) return AssetType.None;
        bool prefab = Ends(".prefab"), png = Ends(".png"), wav = Ends(".wav");

        if (In("/duel/bg/avatarstand/")) return If(prefab, AssetType.AvatarStand);
        if (In("/images/profileframe/"))
            return Ends(".mat") ? AssetType.FrameMat : If(png, Sized(AssetType.FrameLHD, AssetType.FrameL, AssetType.FrameIcon));
        if (In("/duel/bg/grave/")) return If(prefab, AssetType.Grave);
        if (In("/duel/bg/mat/")) return If(prefab, AssetType.Mat);
        if (In("/mate/")) return prefab ? AssetType.Mate : If(png, AssetType.MateIcon);
        if (In("/protector/")) return If(!In("/protector/shaders/"), AssetType.Protector);
        if (In("/wallpaper/")) return prefab ? AssetType.Wallpaper : If(png && In("wallpapericon"), AssetType.WallpaperIcon);
        if (In("/prefabs/outgamebg/back/")) return If(prefab, AssetType.Background);
        if (In("/duel/timeline/card/")) return If(prefab, AssetType.Card);
        if (In("/duel/timeline/duel/monstercutin/")) return If(prefab, AssetType.MonsterCutin);
        if (In("/duel/timeline/duel/universal/summon/summonspecialwin/")) return If(prefab && Plain(name).Contains("summonspecialwin"), AssetType.SpecialWin);
        if (In("/bgm/")) return If(wav, AssetType.BGM);
        if (In("/se_duel/")) return If(wav, AssetType.SE_DUEL);
        if (In("/se_field/")) return If(wav, AssetType.SE_FIELD);
        if (In("/se_mate/")) return If(wav, AssetType.SE_MATE);
        if (In("/se_sys/")) return If(wav, AssetType.SE_SYS);
        if (Images("fieldavatarbase")) return If(png, Sized(AssetType.AvatarStandIconHD, AssetType.AvatarStandIcon));
        if (Images("deckcase")) return If(png, DeckCase());
        if (Images("field")) return If(png, Sized(AssetType.MatIconHD, AssetType.MatIcon));
        if (Images("fieldobj")) return If(png, Sized(AssetType.GraveIconHD, AssetType.GraveIcon));
        if (Images("profileicon"))
            return If(png, Ends("_l.png") ? Sized(AssetType.ProfileIconLHD, AssetType.ProfileIconL, AssetType.ProfileIcon) : AssetType.ProfileIcon);
        return If(In("/sound/xml/"), AssetType.XML);

        bool In(string text) => name.Contains(text);
        bool Ends(string text) => name.EndsWith(text, StringComparison.Ordinal);
        bool Images(string folder) => name.StartsWith($"{Prefix}/images/{folder}/", StringComparison.Ordinal);
        static AssetType If(bool holds, AssetType type) => holds ? type : AssetType.None;
        AssetType Sized(AssetType hd, AssetType sd, AssetType neither = AssetType.None) => In(HD) ? hd : In(SD) ? sd : neither;

        AssetType DeckCase() =>
            !In(HD) && !In(SD) ? AssetType.DeckCaseIcon
            : Ends("_l_reverse.png") ? Sized(AssetType.DeckCaseReverseHD, AssetType.DeckCaseReverse)
            : Ends("_open_l.png") ? Sized(AssetType.DeckCaseOpenHD, AssetType.DeckCaseOpen)
            : If(Ends("_l.png"), Sized(AssetType.DeckCaseLHD, AssetType.DeckCaseL));
    }

    /// <summary>The file or folder below the destination that a bundle goes to.</summary>
    private string TargetOf(AssetType type, string name)
    {
        var size = name.Contains(HD) ? "HD" : name.Contains(SD) ? "SD" : "";
        return type switch
        {
            AssetType.AvatarStand => "AvatarStand/" + File(".prefab", "AvatarStand_"),
            AssetType.AvatarStandIcon or AssetType.AvatarStandIconHD => $"Icon/AvatarBase/{size}/" + File(".png", "FieldAvatarBaseIcon"),
            AssetType.Card => "Card/" + size + GetZdkID(Segment(6).Replace("ef", "")),
            AssetType.DeckCaseIcon => "Icon/DeckCase/S/" + File(".png", "DeckCase"),
            >= AssetType.DeckCaseL and <= AssetType.DeckCaseOpenHD => $"Icon/DeckCase/{size}/" + File(".png", "DeckCase", "_Open", "_L"),
            AssetType.FrameIcon => "Icon/ProfileFrame/S/" + File(".png", "ProfileFrame"),
            AssetType.FrameL or AssetType.FrameLHD => $"Icon/ProfileFrame/{size}/" + File(".png", "ProfileFrame", "_L"),
            AssetType.FrameMat => "Frame/" + File(".mat", "ProfileFrameMat"),
            AssetType.Grave => "Grave/" + File(".prefab", "Grave_"),
            AssetType.GraveIcon or AssetType.GraveIconHD => $"Icon/Grave/{size}/" + File(".png", "FieldObjIcon"),
            AssetType.Mat => "Mat/" + File(".prefab", "Mat_"),
            AssetType.MatIcon or AssetType.MatIconHD => $"Icon/Field/{size}/" + File(".png", "FieldIcon"),
            AssetType.Mate => "Mate/" + File(".prefab", "_Model", "_SD_", "M", "V"),
            AssetType.MateIcon => "Icon/Mate/" + File(".png"),
            AssetType.ProfileIcon => "Icon/ProfileIcon/S/" + File(".png", "ProfileIcon"),
            AssetType.ProfileIconL or AssetType.ProfileIconLHD => $"Icon/ProfileIcon/{size}/" + File(".png", "ProfileIcon", "_L"),
            AssetType.MonsterCutin => "MonsterCutin/" + GetZdkID(Segment(7).Replace("p", "")),
            AssetType.Protector => $"Protector/107{Segment(4)}/" + File(".png", "ProtectorIcon").Replace("pmat.mat", "107" + Segment(4)),
            AssetType.Wallpaper => "Wallpaper/" + File(".prefab", "Front"),
            AssetType.WallpaperIcon => "Icon/Wallpaper/" + File(".png", "WallPaperIcon"),
            AssetType.Background => "Background/" + File(".prefab", "Back"),
            AssetType.SpecialWin => "SpecialWin/" + GetZdkID(Segment(8).Replace(".prefab", "").Replace("summonspecialwin", "").Replace("p", "")),
            AssetType.XML => "XML/" + File(".xml"),
            _ => $"Sound/{type}/" + File(".wav"),
        };

        string Segment(int index) => Plain(name.Split('/').ElementAtOrDefault(index) ?? throw new InvalidDataException($"{name} has too few segments."));

        // Container paths are in lower case: the given words get their capitals back.
        string File(string extension, params string[] words) =>
            Plain(words.Aggregate(Plain(name).Replace(extension, ""), (file, word) => file.Replace(word.ToLowerInvariant(), word)));
    }
}
