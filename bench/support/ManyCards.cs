using Microsoft.Data.Sqlite;

namespace Corvane3.Bench;

/// <summary>Writes a large card database of made-up monsters. Their codes are multiples of 1000.</summary>
internal static class ManyCards
{
    public const int Count = 15_000;

    public static void Write(string file, string language)
    {
        string[] words = language == Language.English
            ? ["Lantern", "Keeper", "Glass", "Tide", "Moor", "Bell", "Ember", "Thorn", "Hollow", "Crown", "Rust", "Vesper"]
            : ["灯笼", "守护", "琉璃", "潮汐", "荒原", "钟声", "余烬", "荆棘", "空洞", "王冠", "锈蚀", "暮色"];
        var random = new Random(1);
        string Words(int count) =>
            string.Join(language == Language.English ? " " : "", Enumerable.Range(0, count).Select(_ => words[random.Next(words.Length)]));

        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using var transaction = connection.BeginTransaction();
        using var command = connection.CreateCommand();
        command.CommandText = """
            CREATE TABLE datas(id INTEGER PRIMARY KEY,ot,alias,setcode,type,atk,def,level,race,attribute,category);
            CREATE TABLE texts(id INTEGER PRIMARY KEY,name,desc,s1,s2,s3,s4,s5,s6,s7,s8,s9,s10,s11,s12,s13,s14,s15,s16);
            """;
        command.ExecuteNonQuery();
        command.CommandText = """
            INSERT INTO datas VALUES(@id,3,0,@id%200,33,1500,1200,4,1,16,0);
            INSERT INTO texts VALUES(@id,@name,@desc,'Yes?','','','','','','','','','','','','','','','');
            """;
        for (var i = 1; i <= Count; i++)
        {
            command.Parameters.Clear();
            command.Parameters.AddWithValue("@id", i * 1000);
            command.Parameters.AddWithValue("@name", Words(3));
            command.Parameters.AddWithValue("@desc", $"「{Words(2)}」：{Words(45)}。\r\n●{Words(10)}……");
            command.ExecuteNonQuery();
        }
        transaction.Commit();
    }
}
