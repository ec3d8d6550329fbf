using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Net;
using LumoSystem.ElementSystem;

namespace Corvane3.UI;

/// <summary>The signed-in user's name, avatar, rank and statistics. They are fetched each time the panel is shown.</summary>
public sealed class UserProfile : Component, IFlat
{
    private const string Unknown = "–";
    private static readonly string[] RankIcons = ["IconBG", "IconRank", "IconTier1", "IconTier2", "IconTier3"];

    private QuillnetAccount? shown;

    public Picture Avatar => Part<Picture>("RawImageAvatar");

    private static Program Game => Program.instance;

    /// <summary>Shows a player's record. Without one, every value is shown as unknown.</summary>
    public void SetProfile(QuillnetUserExp? data)
    {
        SetValue("TextExpValue", data?.exp);
        SetValue("TextDPValue", data?.pt);
        SetValue("TextAthleticWinValue", data?.athletic_win);
        SetValue("TextAthleticWinRatioValue", data?.athletic_wl_ratio is { Length: > 0 } ratio ? ratio + "%" : null);
        SetValue("TextAthleticRankValue", data?.arena_rank);
        SetValue("TextEntertainCountValue", data?.entertain_all);
        SetValue("TextEntertainRankValue", data?.exp_rank);
        var sprites = data is null ? null : TextureManager.container.GetRankSprites(data.pt);
        foreach (var (index, icon) in RankIcons.Select(Part<Picture>).Index()) (icon.Sprite, icon.Node.Active) = (sprites?[index], sprites is not null);
    }

    protected override void OnEnabled()
    {
        if (Game.Quillnet.account is not { } account) return;
        if (account != shown)
        {
            shown = account;
            Part<Label>("TextUserName").Text = string.IsNullOrEmpty(account.user.name) ? account.user.username : account.user.name;
            Avatar.Sprite = null;
            SetProfile(null);
        }
        LoadStatistics(account).Forget();
        LoadAvatar(account).Forget();
    }

    private async Task LoadStatistics(QuillnetAccount account)
    {
        if (await Game.Quillnet.GetExp() is { } data && this.Alive() && shown == account) SetProfile(data);
    }

    /// <summary>Right after the start the page may be there before the frame and the default face.</summary>
    private async Task LoadAvatar(QuillnetAccount account)
    {
        Avatar.Enabled = Avatar.Sprite is not null;
        await Frame.Until(() => Appearance.loaded, owner: this);
        if (shown != account) return;
        Avatar.Material = Appearance.duelFrameMat0;
        Avatar.Sprite ??= Appearance.defaultFace0;
        Avatar.Enabled = true;
        if (await Game.PlatformAvatars.AtAddress(account.user.avatar) is { } picture && this.Alive() && shown == account) Avatar.Texture = picture;
    }

    private void SetValue(string label, object? value) => Part<Label>(label).Text = value?.ToString() ?? Unknown;

    private T Part<T>(string label) where T : class => Node.Get<ElementObjectManager>()!.GetElement<T>(label)!;
}
