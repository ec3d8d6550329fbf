namespace Corvane3.Engine.Input;

public static class InputSchemeExtensions
{
    /// <summary>The scheme's public name.</summary>
    public static string Name(this InputScheme scheme) => scheme switch
    {
        InputScheme.Gamepad => "Gamepad",
        InputScheme.Touch => "Touch",
        _ => "Keyboard&Mouse",
    };
}
