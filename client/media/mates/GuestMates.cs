using Corvane3.Duel.ArcanSharp;

namespace Corvane3;

/// <summary>The companions that are monsters of cards. They are in no item catalog; a card gives them their name and picture.</summary>
public static class GuestMates
{
    /// <summary>The names of the speed-format companions, for card databases that lack their cards.</summary>
    private static readonly Dictionary<int, (string Chinese, string English)> BlitzformNames = new()
    {
        [120105001] = ("七里靴信使", "Seven-League Courier"),
        [120105010] = ("门槛小妖", "Doorstep Imp"),
        [120110001] = ("风向标之龙", "Weathercock Drake"),
        [120110006] = ("炉灰猎犬", "Ashpan Hound"),
        [120110010] = ("磨坊水獭", "Millrace Otter"),
        [120115001] = ("捷径女巫", "Witch of the Short Cut"),
        [120120003] = ("泥炭巨像", "Peat Colossus"),
        [120120018] = ("锡哨乐手", "Tin Whistler"),
        [120120024] = ("蓟冠骑士", "Thistledown Knight"),
        [120120025] = ("酸奶桶地精", "Buttermilk Gnome"),
        [120120029] = ("急性子蜗牛", "Hasty Snail"),
        [120130016] = ("干草垛潜伏者", "Haystack Lurker"),
        [120130026] = ("蜡烛头飞蛾", "Candle-End Moth"),
        [120140023] = ("石阶山羊", "Stile Goat"),
        [120145014] = ("浓雾摆渡人", "Fog Ferryman"),
        [120150002] = ("收获月之狐", "Harvest Moon Fox"),
        [120155019] = ("末班车夫", "Driver of the Last Cart"),
    };

    /// <summary>Empty for a code that the table does not name.</summary>
    public static string GetBlitzformMateName(int code) => BlitzformNames.TryGetValue(code, out var name) ? Loc.TrF(name.Chinese, name.English) : "";

    /// <summary>One card for each installed companion, in the default card order.</summary>
    public static List<Card> Cards()
    {
        var cards = ABLoader.StarfoldMates().Select(code => CardsManager.GetCard(code) ?? new Card { Id = code, Name = GetBlitzformMateName(code) }).ToList();
        cards.Sort(CardsManager.ComparisonOfCard());
        return cards;
    }
}
