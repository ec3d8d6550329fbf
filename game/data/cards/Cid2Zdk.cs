namespace Corvane3.Data;

/// <summary>Translates between the edition's card ids and the codes here. See <see cref="EditionCardIds"/>.</summary>
public static class Cid2Zdk
{
    private static EditionCardIds Ids => DataFolder.Current.GameData.EditionIds;

    [Contract] public static bool HaveCid(int cid) => Ids.HaveCid(cid);

    public static int GetZDK(int cid) => Ids.GetZDK(cid);

    public static int GetCID(int code) => Ids.GetCID(code);

    public static string ReplaceWithCardName(string text) => Ids.ReplaceWithCardName(text);
}
