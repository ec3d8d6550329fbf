using System.Data.Common;
using Corvane3.Data;

namespace Corvane3.Duel.ArcanSharp;

/// <summary>One card: the numbers and masks that the rules use, and its texts.</summary>
public sealed partial class Card
{
    public const int EffectTexts = 16;

    /// <summary>What a row of a card database holds at least.</summary>
    internal const int Columns = FirstEffectText + EffectTexts;

    private const int FirstEffectText = 14;

    public int Id;
    public int Ot;
    public int Alias;
    public int RuleCode;
    public long Setcode;
    public int Type;
    public int Level;
    public int LScale;
    public int RScale;
    public int LinkMarker;
    public int Attribute;
    public int Race;
    public int Attack;
    public int Defense;
    public int rAttack;
    public int rDefense;
    public int Reason;
    public int ReasonCard;
    public long Category;
    public string? Name;
    public string? Desc;
    public string?[] Str;

    // What the last pack says that lists the card. Only the stored record has it, as CardsManager.Find returns it, and no copy.
    public string packShortName = "";
    public string packFullName = "";
    public string reality = "";
    public string strSetName = "";
    public int year;
    public int month;
    public int day;
    public bool isPre;

    /// <summary>A placeholder.</summary>
    public Card()
    {
        Name = CardsManager.nullName;
        Desc = CardsManager.nullString;
        Str = new string?[EffectTexts];
    }

    /// <summary>Reads the row on which the reader stands: the columns of `datas`, then those of `texts`.</summary>
    public Card(DbDataReader row)
    {
        Id = Int(0);
        Ot = Int(1);
        Alias = Int(2);
        Setcode = row.GetInt64(3);
        Type = Int(4);
        Attack = rAttack = Int(5);
        Defense = rDefense = LinkMarker = Int(6);
        var levels = row.GetInt64(7);
        Level = (int)(levels & 0xFF);
        RScale = (int)(levels >> 16 & 0xFF);
        LScale = (int)(levels >> 24 & 0xFF);
        Race = Int(8);
        Attribute = Int(9);
        Category = row.GetInt64(10);
        Name = Text(12);
        Desc = Text(13);
        Str = new string?[EffectTexts];
        for (var i = 0; i < EffectTexts; i++) Str[i] = Text(FirstEffectText + i);

        // The one card that is treated as another while keeping a name of its own.
        if (Id == 6218705) Alias = RuleCode = 13331639;

        int Int(int column) => unchecked((int)row.GetInt64(column));
        string Text(int column) => DatabaseFile.TextAt(row, column);
    }

    /// <summary>A copy that may be changed. Pack, set name and the move's reason stay behind.</summary>
    public Card Clone()
    {
        var copy = new Card { LinkMarker = LinkMarker };
        CloneTo(copy);
        return copy;
    }

    /// <summary>Overwrites another record, except its link markers: on the field the rules engine reports those.</summary>
    public void CloneTo(Card r)
    {
        r.Id = Id;
        r.Ot = Ot;
        r.Alias = Alias;
        r.RuleCode = RuleCode;
        r.Setcode = Setcode;
        r.Type = Type;
        r.Level = Level;
        r.LScale = LScale;
        r.RScale = RScale;
        r.Attribute = Attribute;
        r.Race = Race;
        r.Attack = Attack;
        r.Defense = Defense;
        r.rAttack = rAttack;
        r.rDefense = rDefense;
        r.Category = Category;
        r.Name = Name;
        r.Desc = Desc;
        r.Str = [.. Str];
        r.isPre = isPre;
    }

    /// <summary>A copy of the card with exactly this code, or none.</summary>
    public static Card? Get(int id) => CardsManager.GetCard(id);
}
