using System.Globalization;

namespace Corvane3.UI;

/// <summary>The rows of the Duel, Watch and Replay tabs.</summary>
internal sealed class ModePage(DuelMode mode)
{
    private static Program Game => Program.instance;

    public SettingSection[] Sections() =>
        mode == DuelMode.Duel
            ? [Looks(), Assists(), Speed(), Table(), Animations(), Messages()]
            : [Looks(), Speed(), Table(), Animations(), Messages()];

    private SettingSection Looks() => new("Appearance",
        new ActionSetting($"{mode}Appearance", "Appearance", "Name, icon, sleeves, field and companion, from the next duel on", OpenAppearance)
        {
            Status = () => Config.Get(SeatOptions.PlayerName(mode, "0")),
        },
        new ActionSetting($"{mode}Character", "Characters", "Whose voice each side has", OpenCharacters) { Status = CharacterName },
        Switch(ModeOptions.Voice, "Character Voices", "Characters speak aloud, and not only in bubbles"));

    private static SettingSection Assists() => new("Assists",
        new SwitchSetting(ClientOptions.Timing, "Always Ask to Chain", "Each duel starts out stopping at every chance to respond"),
        new SwitchSetting(ClientOptions.AutoRPS, "Auto Rock-Paper-Scissors", "Throws a random hand for you"),
        Added(ClientOptions.DuelAutoAnswer, "Auto Answer", "Answers effect prompts that leave only one choice (forced effects, “select all”)"),
        Added(ClientOptions.AutoPlace, "Auto Placement", "Cards take the middle zones by themselves, but you place them where the zone matters"),
        new SwitchSetting(ClientOptions.DuelAdvice, "Advice", "Only cards worth using glow, and you are asked about them before your turn ends"),
        Added(ClientOptions.DuelRecipeHints, "Summon Hints", "Shows Fusion, Synchro, Xyz and Link materials in the Extra Deck list during duels"));

    private SettingSection Speed() => new("Pace",
        new SliderSetting(ModeOptions.Acc.In(mode), "Fast-Forward Speed", "", 1, 6, 0.25f)
        {
            Format = speed => speed.ToString("0.##", CultureInfo.InvariantCulture) + "×",
        },
        Switch(ModeOptions.AutoAcc, "Auto Fast-Forward", "Starts in fast-forward"));

    private SettingSection Table()
    {
        Setting[] rows =
        [
            Switch(ModeOptions.AutoInfo, "Auto Card Details", "Shows each card that is summoned, activated or revealed"),
            Switch(ModeOptions.FaceDown, "See Through Set Cards", "Face-down cards that you know show a faded face"),
            Switch(ModeOptions.Closeup, "Monster Close-ups", "Monsters stand on their cards") with
            {
                HasEffect = () => DataFolder.Current.GameData.Resources.HasCloseups,
            },
        ];
        var weather = Added(ClientOptions.FieldVfx, "Field Atmosphere", "Field Spells and legendary monsters bring weather and mood to the 3D field");
        return new SettingSection("The Table", mode == DuelMode.Duel ? [.. rows, weather] : rows);
    }

    private SettingSection Animations() => new("Animations",
        Switch(ModeOptions.Summon, "Summon Scenes"),
        Switch(ModeOptions.Pendulum, "Pendulum Scenes"),
        Switch(ModeOptions.Cutin, "Monster Cut-ins"),
        Switch(ModeOptions.Effect, "Card Effect Scenes"),
        Switch(ModeOptions.Chain, "Chain Scenes"),
        Switch(ModeOptions.Dice, "Dice Rolls"),
        Switch(ModeOptions.Coin, "Coin Tosses"));

    private SettingSection Messages() => new("Messages",
        Switch(ModeOptions.PlayerMessage, "Player Messages", "Shows chat over the table"),
        Switch(ModeOptions.SystemMessage, "System Messages", "Shows the server's notices over the table"));

    private SwitchSetting Switch(ModeOption<bool> option, string title, string note = "") => new(option.In(mode), title, note);

    /// <summary>A row of an optional feature; these carry a prefix in their label.</summary>
    private static SwitchSetting Added(Option<bool> option, string title, string note) => new(option, title, note) { Label = "KSTR_" + option.Key };

    private string CharacterName() => CharacterSelector.NameOf(Config.Get(SeatOptions.Character(mode, "0")));

    private void OpenAppearance()
    {
        Game.appearance.SwitchCondition((Appearance.Condition)mode);
        Open(Game.appearance);
    }

    private void OpenCharacters()
    {
        Game.character.SwitchCondition((CharacterSelector.Condition)mode);
        Open(Game.character);
    }

    /// <summary>Opens a screen. If the settings were opened over a duel, the duel stays the current screen.</summary>
    private static void Open(Servant screen)
    {
        if (Game.currentSubServant == Game.setting) Game.ShowSubServant(screen);
        else Game.ShiftToServant(screen);
    }
}
