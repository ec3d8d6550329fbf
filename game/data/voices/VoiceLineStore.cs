using Corvane3;

namespace Kestrel.Characters;

/// <summary>The corpora of the current data folder. See <see cref="VoiceFiles"/>.</summary>
public static class VoiceLineStore
{
    public static VoiceFiles Files => DataFolder.Current.GameData.Voices;

    public static string CurrentLanguage() => Language.GetConfig();

    public static VoiceLines Get(IReadOnlyList<string> voiceIds) => Get(voiceIds, CurrentLanguage());

    public static VoiceLines Get(IReadOnlyList<string> voiceIds, string language) => Files.Corpus(voiceIds, language);

    public static void Prewarm(IReadOnlyList<string> voiceIds, string language) => Get(voiceIds, language);
}
