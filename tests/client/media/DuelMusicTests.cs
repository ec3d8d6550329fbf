using Corvane3.Engine.Sound;
using Corvane3.Loop;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Client;

public sealed class DuelMusicTests
{
    private const string Rate = "BGM_DUEL_RATE01_NORMAL";

    [Theory]
    [InlineData("Mat_009", "BGM_DUEL_NORMAL_07 BGM_DUEL_KEYCARD_07 BGM_DUEL_CLIMAX_07")]
    [InlineData("Mat_502", "BGM_DUEL_NORMAL_08 BGM_DUEL_KEYCARD_08 BGM_DUEL_CLIMAX_08")]
    [InlineData("Mat_013_near", "BGM_DUEL_EX_03_NORMAL BGM_DUEL_EX_03_KEYCARD BGM_DUEL_EX_03_CLIMAX")]
    [InlineData("Mat_045", "BGM_DUEL_EX_08_ALL")]
    [InlineData("Mat_504", "BGM_DUEL_EX_09_PHASE_A BGM_DUEL_EX_09_PHASE_B")]
    public void A_field_has_its_music(string field, string expected) =>
        Assert.Equal([expected], Draws(field).Distinct());

    [Theory]
    [InlineData("Mat_008", 8)]
    [InlineData("Mat_018", 2)]
    [InlineData("Mat_099", 3)]
    public void Some_fields_draw_theirs(string field, int choices) => Assert.Equal(choices, Draws(field).Distinct().Count());

    [Fact]
    public void All_tracks_are_written_and_have_a_loop()
    {
        Assert.Equal(110, AudioManager.loops.Select(row => row.name).Distinct().Count());
        var tracks = Enumerable.Range(0, 60).Concat([502, 504]).SelectMany(field => Draws($"Mat_{field:D3}")).SelectMany(list => list.Split(' ')).Distinct();
        foreach (var track in tracks.Append(AudioManager.BGM_MENU_MAIN))
        {
            Assert.Contains(AudioManager.loops, row => row.name == track);
            Assert.True(Media.Synth.SoundLibrary.Shared.Has(track), track);
        }
    }

    /// <summary>What is asked for, and what begins then: "-" is nothing.</summary>
    [Theory]
    [InlineData("Mat_009", "key KEYCARD_07, key -, climax CLIMAX_07, climax -, key -")]
    [InlineData("Mat_009", "climax CLIMAX_07, key -")]
    [InlineData("Mat_504", "key EX_09_PHASE_B, climax -")]
    [InlineData("Mat_504", "climax EX_09_PHASE_B, key -")]
    [InlineData("Mat_045", "key -, climax -")]
    public void Music_grows_tense_with_the_duel(string field, string course)
    {
        using var game = new TestGame();
        game.Program.AddSound(new Mixer());
        game.Program.Assets.Catalog.Makes(address => SoundClip.Silent(address, 200));
        AudioManager.PrepareBgm(field);
        AudioManager.PlayBgmNormal(field);
        Wait(() => AudioManager.currentBGM != "");
        foreach (var step in course.Split(", ").Select(step => step.Split(' ')))
        {
            var before = AudioManager.currentBGM;
            if (step[0] == "key") AudioManager.PlayBgmKeyCard();
            else AudioManager.PlayBgmClimax();
            var expected = step[1] == "-" ? before : $"BGM_DUEL_{step[1]}";
            game.Wait(0.3);
            Wait(() => AudioManager.currentBGM == expected);
            Assert.Contains(new BgmLoop(expected, AudioManager.loopStart, AudioManager.loopEnd), AudioManager.loops);
        }

        void Wait(Func<bool> condition) => WaitUntil(condition, () => game.Wait(0.05));
    }

    [Fact]
    public void The_other_sides_field_takes_over_in_mid_duel_but_not_from_the_result()
    {
        using var duel = new TestDuel();
        duel.Game.Program.AddSound(new Mixer());
        duel.Game.Program.Assets.Catalog.Makes(address => SoundClip.Silent(address, 200));
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Field", "1"), "1090007");
        duel.Start();
        ChooseSide(own: false);
        WaitUntil(() => AudioManager.currentBGM is "BGM_DUEL_NORMAL_05" or Rate, duel.Step);
        duel.Send(new Win(0, (int)WinReason.Surrender));
        WaitUntil(() => AudioManager.currentBGM == "BGM_VICTORY", duel.Step);
        ChooseSide(own: true);
        duel.Game.Wait(1);
        Assert.Equal("BGM_VICTORY", AudioManager.currentBGM);

        void ChooseSide(bool own)
        {
            Config.Set(ClientOptions.BGMbyMySide, own);
            duel.Core.ApplySetting(ClientOptions.BGMbyMySide.Key);
        }
    }

    /// <summary>What a field plays in many duels, without the rare music that any field may have.</summary>
    private static List<string> Draws(string field)
    {
        using var loop = FrameLoop.CreateManual();
        using var scope = loop.Enter();
        return [.. Enumerable.Range(0, 200).Select(_ => AudioManager.GetBgmsByFieldId(AudioManager.GetFieldIdByFieldName(field)))
            .Where(list => list[0] != Rate).Select(list => string.Join(' ', list))];
    }
}
