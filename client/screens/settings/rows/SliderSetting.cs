using System.Globalization;

namespace Corvane3.UI;

/// <summary>A row that sets a number in equal steps.</summary>
public sealed record SliderSetting(Option<float> Option, string Title, string Note, float Min, float Max, float Step) : Setting(Option.Key, Title, Note)
{
    public Func<float, string> Format { get; init; } = value => value.ToString("0.##", CultureInfo.InvariantCulture);

    /// <summary>The lowest position stores 0, which means "no limit".</summary>
    public bool MinMeansNone { get; init; }

    public Action? Pressed { get; init; }

    public int Steps => (int)MathF.Round((Max - Min) / Step);

    /// <summary>The step nearest to the stored value.</summary>
    public int Position => Math.Clamp((int)MathF.Round((Config.Get(Option) - Min) / Step), 0, Steps);

    public override string View => "settings/Slider";

    public override string ValueText => Format(Config.Get(Option));

    public override void Press() => Pressed?.Invoke();

    public void MoveTo(int position)
    {
        Config.Set(Option, MinMeansNone && position == 0 ? 0 : Min + position * Step);
        NotifyStored();
    }
}
