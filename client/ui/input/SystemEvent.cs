using Corvane3.UI;

namespace Corvane3;

/// <summary>News that concern all views. Without a program nothing ever happens.</summary>
public static class SystemEvent
{
    private static ScreenWatcher? Watch => Program.Current?.Screen;

    public static event Action OnSafeAreaUpdate
    {
        add { if (Watch is { } watch) watch.SafeAreaUpdated += value; }
        remove { if (Watch is { } watch) watch.SafeAreaUpdated -= value; }
    }

    public static event Action OnResolutionChange
    {
        add { if (Watch is { } watch) watch.ResolutionChanged += value; }
        remove { if (Watch is { } watch) watch.ResolutionChanged -= value; }
    }

    public static event Action OnLanguageChange
    {
        add { if (Watch is { } watch) watch.LanguageChanged += value; }
        remove { if (Watch is { } watch) watch.LanguageChanged -= value; }
    }

    public static event Action OnVideoCardConfigChange
    {
        add { if (Watch is { } watch) watch.VideoCardConfigChanged += value; }
        remove { if (Watch is { } watch) watch.VideoCardConfigChanged -= value; }
    }

    public static void CallLanguageChangeEvent() => Watch?.LanguageChanged?.Invoke();

    public static void CallVideoCardConfigChangeEvent() => Watch?.VideoCardConfigChanged?.Invoke();
}
