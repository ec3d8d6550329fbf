using System.Globalization;
using Corvane3.Data;

namespace Corvane3.Tools.Lab;

/// <summary>Says in words what a number of the rules engine means.</summary>
public sealed class MaskCommand : ILabCommand
{
    public string Name => "mask";

    public string Help => $"race|type|attribute|zone|location|set|text NUMBER {LabData.Option}  names its bits in English and Chinese";

    public int Run(LabArguments arguments)
    {
        var number = Number(arguments.Word(1));
        foreach (var language in new[] { Language.English, Language.SimplifiedChinese })
        {
            using var data = LabData.Open(arguments, language);
            Console.WriteLine(Words(arguments.Word(0), number));
        }
        return 0;
    }

    private static string Words(string kind, long number) => kind switch
    {
        "race" => StringHelper.Race((int)number),
        "type" => string.Join(' ', StringHelper.MainType((int)number), StringHelper.SecondType((int)number)),
        "attribute" => StringHelper.Attribute((int)number),
        "zone" => StringHelper.Zone(number),
        "location" => StringHelper.FormatLocation((uint)number, 0),
        "set" => StringHelper.GetSetName(number),
        "text" => StringHelper.Get((int)number),
        _ => throw new LabUsageException($"\"{kind}\" is no kind of number"),
    };

    private static long Number(string text) =>
        text.StartsWith("0x", StringComparison.OrdinalIgnoreCase)
            && long.TryParse(text.AsSpan(2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits) ? bits
        : long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number
        : throw new LabUsageException($"\"{text}\" is no number");
}
