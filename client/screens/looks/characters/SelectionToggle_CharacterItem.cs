using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>The tile of one duelist on the character screen.</summary>
public sealed class SelectionToggle_CharacterItem : ChooserTile
{
    public string characterID { get; set; } = "";

    private CharacterSelectorUI Owner => (CharacterSelectorUI)View;

    public void Refresh()
    {
        SetButtonText(CharacterSelector.NameOf(characterID));
        View.Track(LoadAvatarAsync());
    }

    protected override void ShowDetail() => Owner.ShowDetail(characterID);

    protected override void Store() => Owner.Choose(characterID);

    private async Task LoadAvatarAsync()
    {
        if (await CharacterSelectorUI.LoadPortraitAsync(characterID) is not { } avatar || !this.Alive()) return;
        Icon!.Texture = avatar;
        ShowIcon(true);
    }
}
