using System.Globalization;

namespace Corvane3.UI;

/// <summary>The rows of the Duel, Watch and Replay tabs. The mode's name is the prefix of its keys.</summary>
internal sealed class ModePage(Appearance.Condition mode)
{
    private static Program Game => Program.instance;

    public SettingSection[] Sections() =>
        mode == Appearance.Condition.Duel
            ? [Looks(), Assists(), Speed(), Table(), Animations(), Messages()]
            : [Looks(), Speed(), Table(), Animations(), Messages()];

    private SettingSection Looks() => new("外观",
        new ActionSetting($"{mode}Appearance", "外观", "昵称、头像、卡套、场地与伙伴", OpenAppearance) { Status = () => Config.Get($"{mode}PlayerName0") },
        new ActionSetting($"{mode}Character", "角色", "由谁为双方发声", OpenCharacters) { Status = CharacterName },
        Switch("Voice", "角色语音", "角色在决斗中说话"));

    private static SettingSection Assists() => new("辅助",
        new SwitchSetting("Timing", "总是询问连锁", "每场决斗开始时，在每个时点都停下"),
        new SwitchSetting("AutoRPS", "自动猜拳", "随机出拳"),
        Added("DuelAutoAnswer", "自动应答", "自动回应只有唯一合法选项的效果提示（强制发动、全部选择）"),
        Added("DuelRecipeHints", "卡组配方提示", "决斗中在额外卡组列表显示融合／同调／超量／链接素材提示"));

    private SettingSection Speed() => new("节奏",
        new SliderSetting($"{mode}Acc", "快进速度", "", 1, 6, 0.25f) { Format = speed => speed.ToString("0.##", CultureInfo.InvariantCulture) + "×" },
        Switch("AutoAcc", "自动快进", "开始时即为快进"));

    private SettingSection Table()
    {
        Setting[] rows =
        [
            Switch("AutoInfo", "自动显示卡片信息", "显示被召唤、发动或公开的卡"),
            Switch("FaceDown", "透视盖卡", "已知的盖卡以半透明的正面显示"),
            Switch("Closeup", "怪兽立绘", "怪兽立于其卡片之上"),
        ];
        var weather = Added("FieldVfx", "场地氛围特效", "场地魔法与传说怪兽在3D场地上显示天气与氛围特效");
        return new SettingSection("牌桌", mode == Appearance.Condition.Duel ? [.. rows, weather] : rows);
    }

    private SettingSection Animations() => new("动画",
        Switch("Summon", "召唤动画"),
        Switch("Pendulum", "灵摆召唤动画"),
        Switch("Cutin", "怪兽登场特写"),
        Switch("Effect", "卡片效果动画"),
        Switch("Chain", "连锁动画"),
        Switch("Dice", "骰子动画"),
        Switch("Coin", "硬币动画"));

    private SettingSection Messages() => new("消息",
        Switch("PlayerMessage", "玩家消息", "在牌桌上显示聊天"),
        Switch("SystemMessage", "系统消息", "在牌桌上显示服务器的通知"));

    private SwitchSetting Switch(string name, string title, string note = "") => new($"{mode}{name}", title, note);

    /// <summary>A row of an optional feature; these carry a prefix in their label.</summary>
    private static SwitchSetting Added(string key, string title, string note) => new(key, title, note) { Label = "KSTR_" + key };

    private string CharacterName() => CharacterSelector.characters.GetName(Config.Get($"{mode}Character0"));

    private void OpenAppearance()
    {
        Game.appearance.SwitchCondition(mode);
        Open(Game.appearance);
    }

    private void OpenCharacters()
    {
        Game.character.SwitchCondition((CharacterSelector.Condition)mode);
        Open(Game.character);
    }

    /// <summary>Over a duel, the duel stays the current screen.</summary>
    private static void Open(Servant screen)
    {
        if (Game.currentSubServant == Game.setting) Game.ShowSubServant(screen);
        else Game.ShiftToServant(screen);
    }
}
