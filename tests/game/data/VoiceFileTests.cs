using Kestrel.Characters;
using static Kestrel.Characters.VoiceController;

namespace Corvane3.Tests.Game;

public sealed class VoiceFileTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(1000, 5, "", "about the card")]
    [InlineData(2000, 5, "", "for five")]
    [InlineData(2000, 6, "", "two parts")]
    [InlineData(2000, 6, "two parts", "stock")]
    public void The_most_specific_unspoken_line_is_picked(int code, int opponent, string spoken, string expected)
    {
        folder.Write("Data/Kestrel/voice/en-US/a.json", """
            { "INFO": { "V_07_12_a_2": { "text": " parts" }, "V_07_12_a_1": { "text": "two " }, "V_07_12_b_0": { "text": "stock", "stock": true },
              "V_07_12_c_0": { "text": "about the card", "code": [1000] }, "V_07_12_d_0": { "text": "for five", "duelist": [5] },
              "V_07_01_e_0": { "text": "other sub", "code": [2000] }, "V_07_12_x": { "text": "no number", "code": [2000] }, "V_07_12_f_0": null } }
            """);
        var choice = VoiceLineStore.Get(["a"], "fr-FR").Pick([new(Category.CardEffect, 12)], 0, code, [opponent], new HashSet<string> { spoken }, 0, 0, new(1));
        Assert.Equal((expected, false), (choice.text, choice.repeat));
    }

    [Theory]
    [InlineData(0, "ahead")]
    [InlineData(1, "even")]
    public void Tags_of_the_voice_table_are_translated_to_moods(int mood, string expected)
    {
        folder.Write("Data/locales/en-US/voice/SN07.json", """{ "info": { "V_3_0_a_0": { "text": "even" }, "V_3_0_b_0": { "text": "ahead" } } }""");
        folder.Write("Data/locales/ja-JP/voice/V07.json", """
            { "TurnStart": { "rawKvp": { "a": { "shortName": "V_3_0_a", "situations": [0] }, "b": { "shortName": "V_3_0_b", "situations": [1] } } } }
            """);
        Assert.Equal(expected, VoiceLineStore.Get(["SN07"], "en-US").Pick([Category.TurnStart], 0, 0, null, null, 0, mood, new(1)).text);
    }

    [Fact]
    public void A_file_that_is_damaged_or_far_too_long_mutes_its_request_for_good()
    {
        const string sound = """{ "info": { "V_1_0_0": { "text": "sound" } } }""";
        LoggedErrors.Expect("cannot be read");
        folder.Write("Data/Kestrel/voice/en-US/a.json", "{ broken");
        folder.Write("Data/Kestrel/voice/en-US/b.json", sound + new string(' ', 10 << 20));
        Assert.True(VoiceLineStore.Get(["a"], "en-US").IsEmpty);
        Assert.True(VoiceLineStore.Get(["b"], "en-US").IsEmpty);
        folder.Write("Data/Kestrel/voice/en-US/a.json", """{ "info": { "V_1_0_0": { "text": "mended" } } }""");
        Assert.True(VoiceLineStore.Get(["a"], "en-US").IsEmpty);
    }
}
