/*
 * Turns the attributes of node and component elements into fields of the template's parts. Apply
 * sorts a node's attributes into its own, words for its place, words for the layout, and fields of
 * its components. The SetField methods look up the field and read the text by its type, and Put
 * writes plain and mobile values. Events and references to other parts only leave an action in
 * links, which Read runs once the whole tree stands. A plain attribute has to come before its
 * mobile twin, since Put looks for the value already written.
 */
using System.Collections;
using System.Xml.Linq;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Views;

internal sealed partial class ViewReader
{
    private const string Mobile = ".mobile";

    /// <summary>Attributes that speak to the group above, with the fields that they set: one, or one for each axis.</summary>
    private static readonly Dictionary<string, string[]> LayoutWords = new()
    {
        ["prefer"] = ["PreferredWidth", "PreferredHeight"],
        ["least"] = ["MinWidth", "MinHeight"],
        ["grow"] = ["FlexibleWidth", "FlexibleHeight"],
        ["free"] = ["IgnoresLayout"],
    };

    private void Apply(NodeTemplate node, XAttribute attribute, ViewScope scope)
    {
        var (name, isMobile) = NameOf(attribute);
        var text = Fill(attribute, scope);
        switch (name)
        {
            case "name":
                node.Name = text;
                break;
            case "label":
                if (text.Length == 0) break;
                PartOf(node, "ElementObject", node.Origin).Set("label", text);
                // CloseLabels later lists these nodes in the manager of this scope. The label also
                // becomes the node's name, but only where the element has no name attribute, so
                // the order of the two does not matter.
                scope.Labeled.Add(node);
                if (attribute.Parent!.Attribute("name") is null) node.Name = text;
                break;
            case "active":
                SetField(node, node.Own, PartClass.Of(typeof(Node)), "Active", attribute, scope);
                break;
            case "layer":
                node.Own.Set("Layer", int.TryParse(text, out var number) ? number : Layers.Number(text));
                break;
            // Only the exact word "true" gives the node a space; an empty or any other text makes
            // it flat.
            case "space":
                node.IsFlat = text != "true";
                break;
            // The condition holds for all four words: on a node without a control they go on to
            // the default case, like any other field name.
            case "up" or "down" or "left" or "right" when ControlOf(node) is { } control:
                control.Set("Navigation.Mode", NavigationMode.Explicit);
                SetField(node, control, ClassOf(control), "Navigation." + name, attribute, scope);
                break;
            default:
                // The order decides who gets a name: a transform word or a layout word never
                // reaches a component field of the same name.
                if (TransformAttributes.Names.Contains(name)) SetPlace(node, name, text, isMobile);
                else if (LayoutWords.TryGetValue(name, out var fields)) SetLayout(node, fields, text, attribute, scope);
                else SetFieldOfAny(node, name, attribute, scope);
                break;
        }
    }

    private static (string Name, bool IsMobile) NameOf(XAttribute attribute)
    {
        var name = attribute.Name.LocalName;
        // "width.mobile" becomes ("width", true), and "width" stays ("width", false).
        return IsForMobile(attribute) ? (name[..^Mobile.Length], true) : (name, false);
    }

    /// <summary>
    /// Only collects the words. Read writes them when everything is read, so that a later "set" can
    /// still add to the place of the same node.
    /// </summary>
    private void SetPlace(NodeTemplate node, string name, string text, bool isMobile)
    {
        if (text.Length == 0) return;
        if (!places.TryGetValue(node, out var words)) places.Add(node, words = new TransformAttributes());
        words.Set(name, text, isMobile);
    }

    private void SetLayout(NodeTemplate node, string[] fields, string text, XAttribute attribute, ViewScope scope)
    {
        if (text.Length == 0) return;
        var part = PartOf(node, "LayoutElement", node.Origin);
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // The last word serves the axes that have none of their own: "100 50" gives width 100 and
        // height 50, while "100" gives 100 to both.
        for (var i = 0; i < fields.Length; i++)
            SetField(node, part, ClassOf(part), fields[i], attribute, scope, words[Math.Min(i, words.Length - 1)]);
    }

    /// <summary>Sets an attribute that is not the node's own: it belongs to the first component that has such a field.</summary>
    private void SetFieldOfAny(NodeTemplate node, string name, XAttribute attribute, ViewScope scope)
    {
        foreach (var part in node.Parts)
        {
            // Parts are asked in the order in which they were added. One of an unknown class is
            // passed over, as PartOf has already reported it.
            if (library.Classes.Find(part.Class) is not { } known || known.Field(name) is null) continue;
            SetField(node, part, known, name, attribute, scope);
            return;
        }
        var parts = string.Join(", ", node.Parts.Select(part => part.Class));
        Fault(scope.File.OriginOf(attribute), $"nobody here has a field {name}{(parts.Length > 0 ? $": {parts}" : "")}");
    }

    private void SetField(NodeTemplate node, PartRecord part, XAttribute attribute, ViewScope scope)
    {
        if (library.Classes.Find(part.Class) is not { } known) return; // which was noted
        var (name, _) = NameOf(attribute);
        if (known.Field(name) is null) Fault(scope.File.OriginOf(attribute), $"{part.Class} has no field {name}");
        else SetField(node, part, known, name, attribute, scope);
    }

    /// <summary>
    /// The field must exist: callers look it up first or name a fixed one. A given word replaces
    /// the attribute's whole text, which is how SetLayout hands out one value for each axis.
    /// </summary>
    private void SetField(NodeTemplate node, PartRecord part, PartClass known, string name, XAttribute attribute, ViewScope scope, string? word = null)
    {
        var field = known.Field(name)!;
        var origin = scope.File.OriginOf(attribute);
        var text = word ?? Fill(attribute, scope);
        if (text.Length == 0 && field.Type != typeof(string)) return; // an empty parameter says nothing
        var isMobile = IsForMobile(attribute);
        // Targets may stand further down in the file, and parents is still empty now, so both
        // kinds of link wait. They run in the order they were added, which keeps plain before
        // mobile.
        if (field.Type.IsAssignableTo(typeof(ISignal))) links.Add(() => Bind(node, part, field, text, origin));
        else if (LeadsToParts(field.Type)) links.Add(() => Put(part, known, field, Lead(node, field.Type, text, origin), origin, isMobile));
        else if (library.Values.TryRead(text, field.Type, out var value)) Put(part, known, field, value, origin, isMobile);
        else Fault(origin, $"{field.Name} takes {Wanted(field.Type)}, not \"{text}\"");
    }

    private static void Put(PartRecord part, PartClass known, BoundField field, object? value, Origin origin, bool isMobile)
    {
        if (!isMobile)
        {
            part.Set(new FieldRecord(field.Name, value) { Origin = origin });
            return;
        }
        // With size="12" and size.mobile="16" the record holds 12 and 16. With the mobile one
        // alone, the desktop side gets what a new object of the class has.
        var desktop = part.Fields.Find(old => old.Path == field.Name) is { } written ? written.Value : UsualValue(known, field);
        part.Set(new FieldRecord(field.Name, desktop) { Origin = origin, IsDouble = true, MobileValue = value });
    }

    /// <summary>
    /// Makes an object just to read the field from it. A component is put on a node of its own for
    /// this.
    /// </summary>
    private static object? UsualValue(PartClass known, BoundField field) =>
        known.Type == typeof(Node)
            ? field.Get(new Node(""))
            : field.Get(known.Type.IsAssignableTo(typeof(Component)) ? known.AddTo(new Node("")) : known.NewRecord());

    private PartRecord? ControlOf(NodeTemplate node) => node.Parts.Find(part => ClassOf(part).Type.IsAssignableTo(typeof(Control)));

    /// <summary>Returns a part's class. For an unknown one, which was reported, only what every component has.</summary>
    private PartClass ClassOf(PartRecord part) => library.Classes.Find(part.Class) ?? PartClass.Of(typeof(Component));

    private static bool LeadsToParts(Type type) =>
        type.IsAssignableTo(typeof(SceneObject))
            || (type.IsAssignableTo(typeof(IList)) && type != typeof(string) && ItemOf(type)?.IsAssignableTo(typeof(SceneObject)) == true);

    /// <summary>
    /// Gives the first type argument of any generic type, so "int?" yields int. Callers therefore
    /// test what the item is.
    /// </summary>
    private static Type? ItemOf(Type type) => type.IsArray ? type.GetElementType() : type.IsGenericType ? type.GetGenericArguments()[0] : null;

    private static string Wanted(Type type)
    {
        // Without this, an optional enum would be reported by the name of its wrapper and not by
        // its choices.
        type = Nullable.GetUnderlyingType(type) ?? type;
        return type.IsEnum ? string.Join(", ", Enum.GetNames(type)) : type.Name;
    }
}
