namespace Corvane3.Engine.Views;

/// <summary>
/// The value of one field. A path such as "Colors.Pressed" leads into a record that the component owns. A value is of the
/// field's type or converts to it; it may be a <see cref="PartReference"/>, a <see cref="CallRecord"/> or a list of values.
/// </summary>
public sealed record FieldRecord(string Path, object? Value)
{
    public Origin Origin { get; init; }

    /// <summary>The mobile layout has a value of its own.</summary>
    public bool IsDouble { get; init; }

    public object? MobileValue { get; init; }
}
