using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Loop;
using Kestrel.Duel;

namespace Corvane3.UI;

/// <summary>The duelists' names, faces and life points.</summary>
public sealed partial class KelCoreUI
{
    private DuelAvatars? avatars;

    public DuelAvatars Avatars => avatars ??= new DuelAvatars(NearPlate, FarPlate);

    public SpeechColumn NearSpeech { get; set; } = null!;
    public SpeechColumn FarSpeech { get; set; } = null!;

    public Label TextPlayer0Name => NearPlate.NameText;
    public Label TextPlayer1Name => FarPlate.NameText;
    [Contract] public Label TextPlayer0LP => NearPlate.LifeText;
    [Contract] public Label TextPlayer1LP => FarPlate.LifeText;
    [Contract] public Picture AvatarPlayer0 => NearPlate.Avatar;
    [Contract] public Picture AvatarPlayer1 => FarPlate.Avatar;

    /// <summary>Shows the names and faces of those who play now.</summary>
    public void ShowPlayers()
    {
        TextPlayer0Name.Text = DuelCharacters.ActiveName(0) ?? "";
        TextPlayer1Name.Text = DuelCharacters.ActiveName(1) ?? "";
        ShowWins();
        Avatars.SetFace();
        Avatars.CheckCharaFace();
    }

    /// <summary>Shows how many duels of the match each side has won.</summary>
    private void ShowWins()
    {
        for (var side = 0; side < 2; side++) PlateOf(side).ShowWins(Session.Setup.IsOfMatch ? Game.room.WinsOf(side) : 0);
    }

    /// <summary>The plates belong to this duel as soon as the table is there: one that somebody leaves before it begins has only its end.</summary>
    /// <param name="isSeen">Shows them at once, long before the rest of the view.</param>
    public void ShowPlayersAhead(bool isSeen)
    {
        ShowPlayers();
        NearPlate.SetLife(Session.Setup.lpLimit);
        FarPlate.SetLife(Session.Setup.lpLimit);
        if (isSeen) (CG!.Opacity, Buttons.Active) = (1, false);
    }

    /// <summary>Shows both sides' life points at once.</summary>
    public void SetLifePoints()
    {
        NearPlate.SetLife(State.life0);
        FarPlate.SetLife(State.life1);
    }

    /// <summary>Shows a change that the state holds already.</summary>
    public Sequence AnimateLifeChange(int side, int change)
    {
        if (side == 0 && change < 0) DamageFrame.Show();
        return PlateOf(side).AnimateChange(change, side == 0 ? State.life0 : State.life1, isNear: side == 0, LifeChanges);
    }

    /// <summary>Ends when the life points of both sides stand still, or at the latest when they would at the speed of the game.</summary>
    public Task SettleLifePoints()
    {
        var deadline = Frame.Clock.Time + PlayerPlate.ChangeSeconds;
        return Frame.While(() => (NearPlate.IsChanging || FarPlate.IsChanging) && Frame.Clock.Time < deadline, Session.Token);
    }

    public SpeechColumn SpeechOf(int side) => side == 0 ? NearSpeech : FarSpeech;

    /// <summary>What a plate shows now, for the log.</summary>
    internal LogEntry.Avatar AvatarOf(int side) => new(PlateOf(side).Avatar.Sprite, PlateOf(side).Avatar.Material);

    private PlayerPlate PlateOf(int side) => side == 0 ? NearPlate : FarPlate;
}
