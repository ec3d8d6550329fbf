namespace Corvane3.UI;

/// <summary>The short way to the program's sounds. An empty label is silent.</summary>
internal static class Sounds
{
    public static void PlaySE(string label, float volume = 1)
    {
        if (label.Length > 0) Program.Current?.Sounds.PlaySE(label, volume);
    }

    public static bool Has(string label) => Program.Current?.Sounds.HasSE(label) == true;
}
