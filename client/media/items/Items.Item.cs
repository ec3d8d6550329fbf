namespace Corvane3;

public sealed partial class Items
{
    /// <summary>One thing to choose.</summary>
    public sealed class Item(int id, string path)
    {
        private const string Nameless = "coming soon";

        public int id { get; } = id;

        /// <summary>Where it lies below the edition's folder.</summary>
        public string path { get; } = path;

        /// <summary>It is listed, but chance never draws it.</summary>
        public bool notReady { get; set; }

        public string name { get; private set; } = Nameless;

        public string description { get; private set; } = "";

        internal void ReadTexts(string language)
        {
            var texts = DataFolder.Current.GameData.EditionTexts;
            var named = texts.Get($"ID{id}", language, "IDS_ITEM");
            name = named.Length > 0 ? Data.Cid2Zdk.ReplaceWithCardName(named) : Nameless;
            description = Data.Cid2Zdk.ReplaceWithCardName(texts.Get($"ID{id}", language, "IDS_ITEMDESC"));
        }
    }
}
