using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Client;

public sealed class WeatherTests : IDisposable
{
    internal const int Rain = 214200, Furnace = 216100, Midnight = 75952542, Thunderclap = 12580477;

    private readonly StagedGame game = new();

    public void Dispose() => game.Dispose();

    internal static Move Lay(int code, int zone, int player = 0) => new(code, new(player, CardLocation.Deck, 0), Zone(zone, player), 0);

    [Fact]
    public void The_newest_face_up_card_of_a_half_decides_its_weather()
    {
        Config.Set(ClientOptions.FieldVfx, true);
        game.Begin();
        Assert.Equal("water (half0)", After(Lay(Rain, 0)));
        Assert.Equal("fire (half0)", After(Lay(Furnace, 1)));
        Assert.Equal("dark (board), fire (half0)", After(Lay(Midnight, 0, player: 1)));
        Assert.Equal("dark (board), fire (half1), water (half0)", After(new Move(Furnace, Zone(1), Zone(1, player: 1), 0)));
        Assert.Equal("dark (board), fire (half1)", After(new Move(Rain, Zone(0), new(0, CardLocation.SpellZone, 0, CardPosition.FaceDownAttack), 0)));
        Assert.Equal("fire (half1)", After(new Move(Midnight, Zone(0, player: 1), new(1, CardLocation.Grave, 0, CardPosition.FaceUpAttack), 0)));
        Assert.Equal("fire (half1), storm (board)", After(Lay(Thunderclap, 2)));
        game.Wait(3);
        Assert.Equal("fire (half1)", Shown());
        Assert.Equal("", After(new Start(0, false, 5, 8000, 8000, 40, 5, 40, 5)));
    }

    [Fact]
    public void It_is_off_at_first_and_follows_the_setting_in_mid_duel()
    {
        game.Begin();
        Assert.Equal("", After(Lay(Rain, 0)));
        foreach (var isOn in (bool[])[true, false])
        {
            Config.Set(ClientOptions.FieldVfx, isOn);
            game.Program.kelcore.ApplySetting(ClientOptions.FieldVfx.Key);
            Assert.Equal(isOn ? "water (half0)" : "", Shown());
        }
    }

    [Fact]
    public void A_replay_that_goes_back_leaves_later_weather_behind()
    {
        Config.Set(ClientOptions.FieldVfx, true);
        game.Begin();
        Assert.Equal("water (half0)", After(Lay(Rain, 0)));
        game.Session.FlushPackages([Package.Of(new Start(0, false, 5, 8000, 8000, 40, 5, 40, 5)), Package.Of(new NewTurn(0))]);
        game.Session.GoToTurn(1);
        game.Until(() => game.Session.IsIdle);
        Assert.Equal("", Shown());
    }

    private static CardPlace Zone(int index, int player = 0) => new(player, CardLocation.SpellZone, index, CardPosition.FaceUpAttack);

    private string After<T>(T message) where T : struct, IMessage<T>
    {
        game.Play(message);
        return Shown();
    }

    /// <summary>Returns the weather that is shown once the fades are over.</summary>
    private string Shown()
    {
        game.Wait(1);
        return string.Join(", ", game.Stage.Root.GetInChildren<ThemeFader>().Select(rig => rig.Node.Name["KSTR Theme ".Length..]).Order());
    }
}
