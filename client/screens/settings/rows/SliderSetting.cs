using System.Globalization;

namespace Corvane3.UI;

/// <summary>A row that sets a numeric key in equal steps.</summary>
public sealed record SliderSetting(string Key, string Title, string Note, float Min, float Max, float Step) : Setting(Key, Title, Note)
{
    public Func<float, string> Format { get; init; } = value => value.ToString("0.##", CultureInfo.InvariantCulture);

    /// <summary>The lowest position stores 0, which means "no limit".</summary>
    public bool MinMeansNone { get; init; }

    public Action? Pressed { get; init; }

    public int Steps => (int)MathF.Round((Max - Min) / Step);

    /// <summary>The step nearest to the stored value.</summary>
    public int Position => Math.Clamp((int)MathF.Round((Config.GetFloat(Key) - Min) / Step), 0, Steps);

    public override string View => "settings/Slider";

    public override string ValueText => Format(Config.GetFloat(Key));

    public override void Press() => Pressed?.Invoke();

    public void MoveTo(int position)
    {
        var value = MinMeansNone && position == 0 ? 0 : Min + position * Step;
        Config.SetInt(Key, (int)MathF.Round(value * 1000)); // SetFloat truncates, which would turn 0.35 into 0.349
        NotifyStored();
    }
}
