namespace Corvane3.Engine.Views;

/// <summary>One component as data: its class by name, with or without the namespace, and the fields that are not as the class has them.</summary>
public sealed class PartRecord(string className, Origin origin = default)
{
    public string Class { get; } = className;

    public Origin Origin { get; } = origin;

    public List<FieldRecord> Fields { get; } = [];

    /// <summary>Sets a field in place of an earlier value. Calls are added to those that are there.</summary>
    public void Set(FieldRecord field)
    {
        if (field.Value is not CallRecord) Fields.RemoveAll(old => old.Path.Equals(field.Path, StringComparison.OrdinalIgnoreCase));
        Fields.Add(field);
    }

    public void Set(string path, object? value) => Set(new FieldRecord(path, value) { Origin = Origin });
}
