namespace Corvane3.Data;

/// <summary>The packs of the running program. See <see cref="PackCatalog"/>.</summary>
public static class PacksManager
{
    /// <summary>The card packs, the newest first.</summary>
    public static IReadOnlyList<PackName> packs => DataFolder.Current.GameData.Packs.Packs;
}
