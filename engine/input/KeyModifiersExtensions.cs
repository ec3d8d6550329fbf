namespace Corvane3.Engine.Input;

public static class KeyModifiersExtensions
{
    /// <summary>Whether a key commands, as in Ctrl+C. On Windows AltGr comes as Control and Alt, and writes letters such as the Polish "ą".</summary>
    public static bool IsCommand(this KeyModifiers held) =>
        (held & (KeyModifiers.Control | KeyModifiers.Command)) != 0 && (held & KeyModifiers.Alt) == 0;
}
