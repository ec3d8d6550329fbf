using Corvane3.Loop;

namespace Kestrel.Duel.Recipe;

internal static class RecipeLog
{
    private const string Prefix = "[KSTR recipe] ";

    public static void Always(string message) => Log.Info(Prefix + message);

    public static void Warn(string message) => Log.Warn(Prefix + message);
}
