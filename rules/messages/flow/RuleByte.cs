namespace Corvane3.Rules.Messages;

/// <summary>The generation of the rules as messages carry it: one less than its number.</summary>
internal static class RuleByte
{
    public static void Write(ref MessageWriter to, int generation) => to.Byte(generation - 1);

    /// <summary>255 comes from engines that do not know their generation.</summary>
    public static int Read(scoped ref MessageReader from) => from.Byte() is var rule and < 255 ? rule + 1 : 1;
}
