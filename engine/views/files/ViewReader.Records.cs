/*
 * Reads the data elements inside a component into record objects and puts each into a field that
 * takes its class. ReadRecords does this for a part of the template, and ReadRecord calls itself
 * for records within records. Unlike parts, records are filled as real objects at once, so their
 * attributes know neither links nor mobile values. FieldFor chooses the field by type, as the
 * elements do not name one.
 */
using System.Collections;
using System.Xml.Linq;

namespace Corvane3.Engine.Views;

internal sealed partial class ViewReader
{
    /// <summary>Reads the data inside of a component. Each piece goes to the first field that takes such a thing.</summary>
    private void ReadRecords(PartRecord part, PartClass known, XElement element, ViewScope scope)
    {
        // Keeps the list begun for each field. The part's record is given the same list object, so
        // later children are only added to it and need no further Set.
        var lists = new Dictionary<BoundField, List<object>>();
        foreach (var child in element.Elements())
        {
            if (ReadRecord(child, scope) is not { } record) continue;
            var origin = scope.File.OriginOf(child);
            if (FieldFor(known, record) is not { } field) Fault(origin, $"{known.Name} has no field for a {child.Name.LocalName}");
            else if (field.Type.IsInstanceOfType(record)) part.Set(new FieldRecord(field.Name, record) { Origin = origin });
            else if (lists.TryGetValue(field, out var list)) list.Add(record);
            else part.Set(new FieldRecord(field.Name, lists[field] = [record]) { Origin = origin });
        }
    }

    /// <summary>Null if there is no such class, which is noted.</summary>
    private object? ReadRecord(XElement element, ViewScope scope)
    {
        var origin = scope.File.OriginOf(element);
        if (library.Classes.FindRecord(element.Name.LocalName) is not { } known)
        {
            Fault(origin, $"there is no data of the class {element.Name.LocalName}");
            return null;
        }
        var record = known.NewRecord();
        foreach (var attribute in element.Attributes()) SetField(record, known, attribute, scope);
        foreach (var child in element.Elements())
        {
            if (ReadRecord(child, scope) is not { } inner) continue;
            if (FieldFor(known, inner) is not { } field) Fault(scope.File.OriginOf(child), $"{known.Name} has no field for a {child.Name.LocalName}");
            else if (field.Type.IsInstanceOfType(inner)) field.Set(record, inner);
            else ((IList)field.Get(record)!).Add(inner);
        }
        return record;
    }

    /// <summary>
    /// A text that cannot be read leaves the field as the new record had it.
    /// </summary>
    private void SetField(object record, PartClass known, XAttribute attribute, ViewScope scope)
    {
        var (name, text, origin) = (attribute.Name.LocalName, Fill(attribute, scope), scope.File.OriginOf(attribute));
        if (known.Field(name) is not { CanBeSet: true } field) Fault(origin, $"{known.Name} has no field {name}");
        else if (text.Length == 0 && field.Type != typeof(string)) return; // an empty parameter says nothing
        else if (library.Values.TryRead(text, field.Type, out var value)) field.Set(record, value);
        else Fault(origin, $"{field.Name} takes {Wanted(field.Type)}, not \"{text}\"");
    }

    private static BoundField? FieldFor(PartClass known, object record)
    {
        foreach (var field in known.Fields)
        {
            // Lets through only fields made for records or for several of them. Otherwise a field
            // of type object would take every record.
            if (!field.CanBeSet || !field.Type.IsAssignableTo(typeof(IRecord)) && ItemOf(field.Type)?.IsAssignableTo(typeof(IRecord)) != true) continue;
            if (field.RecordClass?.IsInstance(record) == false) continue;
            // The first fitting field wins, so the order of known.Fields matters where two could
            // take the same class.
            if (field.Type.IsInstanceOfType(record) || ItemOf(field.Type)?.IsInstanceOfType(record) == true) return field;
        }
        return null;
    }
}
