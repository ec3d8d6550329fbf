/*
 * Lets the template builder create and fill objects of a class known only from its table row. A
 * component gets a ListedPart on its node, and a record is a ListedObject or has one beside it.
 * The bound fields read and write through ListedObject.Of, so AddTo or NewRecord must have made
 * that link first.
 */
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;

namespace Corvane3.Edition;

/// <summary>A listed class as the builder of templates sees it: its nearest working ancestor, and its stored fields.</summary>
internal sealed class ListedClass : PartClass
{
    private readonly FoundType listed;

    public ListedClass(FoundType listed)
        : base(listed.Row!.IsComponent ? TypeWords.AncestorOf(listed) ?? typeof(ListedPart) : TypeWords.HolderOf(listed)) => this.listed = listed;

    public override string Name => listed.Row!.Name;

    public override bool IsSingle => ClassTables.All.Lineage(listed).Any(type => type.Row?.Modifiers.Contains("single") == true);

    public override bool IsStub => true;

    public override Component AddTo(Node node)
    {
        // The working ancestor joins the node before the part and is what the caller receives.
        // ListedObject.Of gets back from it to the part by comparing Ancestor, so that link must
        // stay set.
        var part = new ListedPart { Listed = { Class = listed }, Ancestor = Type == typeof(ListedPart) ? null : base.AddTo(node) };
        node.Add(part);
        return part.Ancestor ?? part;
    }

    public override object NewRecord()
    {
        var record = base.NewRecord();
        // A record of a working type cannot hold the class itself, so a separate ListedObject is
        // tied to it.
        if (record is ListedObject own) own.Class = listed;
        else new ListedObject { Class = listed }.StandBeside(record);
        return record;
    }

    /// <summary>
    /// Compares rows along the lineage, so derived classes match and type arguments play no part.
    /// </summary>
    public override bool IsInstance(object value) =>
        ListedObject.Of(value) is { } other && ClassTables.All.Lineage(other.Class).Any(type => type.Row == listed.Row);

    protected override IEnumerable<BoundField> FurtherFields(int order) =>
        ClassTables.All.StoredFields(listed).Select((field, index) => Bind(field.Name, field.Type, order + index));

    private static BoundField Bind(string name, FoundType type, int order)
    {
        // For a list of inline records the record class comes from the element type, while the
        // holder stays the whole list.
        var item = type is { Row: null, Word: "array" or "list" } ? type.Arguments[0] : type;
        return new BoundField(name, TypeWords.HolderOf(type), order, owner => ListedObject.Of(owner)![name],
            (owner, value) => ListedObject.Of(owner)![name] = value)
        {
            RecordClass = item.Row is { IsRecord: true } ? new ListedClass(item) : null,
        };
    }
}
