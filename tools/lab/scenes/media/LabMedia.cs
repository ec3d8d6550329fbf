using Corvane3.Engine.Elements;
using Corvane3.Loop;
using LumoSystem.ElementSystem;

namespace Corvane3.Tools.Lab;

/// <summary>The buttons of the media scene.</summary>
public sealed class LabMedia : ElementObjectManager
{
    private readonly string[] tunes = ["BGM_MENU_01", "BGM_DUEL_NORMAL_07", "BGM_DUEL_CLIMAX_07", "BGM_DECK", "BGM_VICTORY", "BGM_DEFEAT"];
    private int place, tune, rounds, cutin;
    private double heard;

    private static Engine.Sound.Music Music => Program.instance.audio_!.Heard;

    public void NextBackground()
    {
        place = (place + 1) % BackgroundManager.backgrounds.Count;
        Program.instance.background_!.Change(BackgroundManager.backgrounds[place].Key);
    }

    public void NextMusic()
    {
        tune = (tune + 1) % tunes.Length;
        rounds = 0;
        AudioManager.PlayBGM(tunes[tune]);
    }

    /// <summary>Jumps to the last seconds before the music repeats.</summary>
    public void ToTheEnd() => Music.Position = AudioManager.loopEnd - 2;

    public void Play(string effect) => AudioManager.PlaySE(effect);

    /// <summary>Plays the cut-in of one great monster after the other.</summary>
    public void Cutin() => Program.instance.Cutins.Play(ABLoader.MonsterCutins().ElementAt(cutin++ % 3), controller: 0).Forget();

    private static bool IsPainted => Program.instance.background_!.back?.Children.Any(part => part.Name == "Shade") ?? false;

    protected override void OnFrame()
    {
        if (Music.Position < heard - 1 && AudioManager.currentBGM == tunes[tune]) rounds++;
        heard = Music.Position;
        GetElement<Label>("Background")!.Text = BackgroundManager.backgrounds[place].Value + (IsPainted ? "" : ", being painted");
        GetElement<Label>("Music")!.Text = AudioManager.currentBGM is { Length: > 0 } name ? $"{name}, {heard:0} s, round {rounds + 1}" : "No music yet";
    }
}
