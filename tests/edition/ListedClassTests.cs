using System.Numerics;
using System.Reflection;
using Corvane3.Edition;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;

namespace Corvane3.Tests.Edition;

public sealed class ListedClassTests
{
    /// <summary>Rows by namespace. The classes that are C# types are not among them.</summary>
    private const string Counts = "=83 LumoSystem=112 LumoSystem.Utility=106 LumoSystem.UI.PropertyOverrider=36 LumoSystem.Timeline=39 "
        + "LumoSystem.Network=55 LumoSystem.ResourceSystem=36 LumoGame=76 LumoGame.TextIDs=114 LumoGame.Team=46 LumoGame.Solo=47 LumoGame.Shop=97 "
        + "LumoGame.Scenario=78 LumoGame.AeMarkup=110 LumoGame.Menu=193 LumoGame.Menu.Common=88 LumoGame.Duel=730 LumoGame.Dialog.CommonDialog=42 "
        + "LumoGame.Deck=117 LumoGame.Colosseum=132 LumoGame.Card=62 Phono=23 LumoDebug=25";

    private static readonly ClassTables Tables = ClassTables.All;
    private readonly ViewLibrary views = new(new ClassRegistry(typeof(Program).Assembly, typeof(ListedClasses).Assembly));

    [Fact]
    public void No_row_is_lost()
    {
        var counted = Tables.Rows.CountBy(row => row.Namespace).ToDictionary();
        Assert.Equal(Counts.Split(' '), Counts.Split(' ').Select(count => count.Split('=')[0]).Select(space => $"{space}={counted.GetValueOrDefault(space)}"));
        Assert.Equal(129 + 34 + 7, Tables.Rows.Sum(row => row.Operations.Count(operation => operation.Kind == OperationKind.Native)));
    }

    [Fact]
    public void Every_type_that_a_row_names_is_known() => Assert.Empty(string.Join("; ",
        from row in Tables.Rows
        from type in row.Interfaces.Append(row.Base).Concat(row.Fields.Select(field => field.Type))
            .Concat(row.Operations.SelectMany(operation => (operation.Parameters ?? []).Append(operation.Result)))
        where type is not null && !Tables.Resolve(type, ClassTables.TypeOf(row)).IsKnown
        select $"{row}: {type}"));

    [Fact]
    public void No_class_is_both_a_type_and_a_row() =>
        Assert.Empty(Tables.Rows.Where(row => row.Kind != ClassKind.Rest).Select(row => Tables.RealType(row.FullName)).OfType<Type>());

    /// <summary>Names in "rest" rows are those that the C# type of the class does not have.</summary>
    [Fact]
    public void What_a_type_leaves_out_is_listed_once()
    {
        const BindingFlags All = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;
        Type[] known = [typeof(ListedClasses), typeof(Program), typeof(Node)];
        var types = known.SelectMany(type => type.Assembly.GetTypes()).ToLookup(type => type.FullName);
        foreach (var row in Tables.Rows.Where(row => row.Kind == ClassKind.Rest))
        {
            var type = Assert.Single(types[row.FullName]);
            var listed = row.Fields.Select(field => field.Name).Concat(row.Operations.Select(operation => operation.Name));
            Assert.Empty(listed.Intersect(type.GetMembers(All).Select(member => member.Name)));
        }
    }

    [Fact]
    public void Every_storable_component_is_loaded_cloned_and_destroyed_with_its_values()
    {
        using var game = new TestGame();
        var template = new NodeTemplate("All");
        foreach (var row in Tables.Rows.Where(row => row is { IsComponent: true, IsConcrete: true }))
        {
            var part = new PartRecord(row.FullName);
            foreach (var (name, type) in Tables.StoredFields(ClassTables.TypeOf(row)))
                if (SampleOf(type) is { } value) part.Set(name, value);
            template.Children.Add(new NodeTemplate(row.FullName) { Parts = { part } });
        }
        var original = views.Builder.Build(template, game.Stage);
        var copy = original.Clone(game.Stage);
        original.Destroy();
        game.Wait(0.1);

        foreach (var (node, source) in copy.Children.Zip(template.Children))
        {
            var listed = ListedPart.On(node, node.Name)!.Listed;
            Assert.All(source.Parts[0].Fields, field => Assert.Equal(field.Value, listed[field.Path]));
            Assert.All(Tables.StoredFields(listed.Class), field => _ = listed[field.Name]);
        }
        copy.Destroy();
        game.Wait(0.1);
    }

    [Fact]
    public void Every_storable_record_takes_its_values()
    {
        foreach (var row in Tables.Rows.Where(row => row is { IsRecord: true, IsConcrete: true }))
        {
            var known = views.Classes.FindRecord(row.FullName)!;
            var record = known.NewRecord();
            foreach (var (name, type) in Tables.StoredFields(ClassTables.TypeOf(row)))
            {
                if (SampleOf(type) is not { } value) continue;
                known.Field(name)!.Set(record, value);
                Assert.Equal(value, known.Field(name)!.Get(record));
            }
        }
    }

    [Fact]
    public void Fields_of_generic_bases_and_inline_records_are_typed_and_belong_to_each_clone()
    {
        var part = new PartRecord("PlatformRectTransformOverrider");
        part.Set("m_Pivot.m_MobileValue", "0.5 1");
        part.Set("m_OverrideMode", 99);
        var original = views.Builder.Build(new NodeTemplate("Node") { Parts = { part } });
        var copy = original.Clone().Get<ListedPart>()!.Listed;
        ((ListedObject)original.Get<ListedPart>()!.Listed["m_Pivot"]!)["m_MobileValue"] = Vector2.Zero;

        var pivot = (ListedObject)copy["m_Pivot"]!;
        Assert.Equal([new Vector2(0.5f, 1), Vector2.Zero, 99], [pivot["m_MobileValue"], pivot["m_DefaultValue"], copy["m_OverrideMode"]]);
        Assert.Equal(Vector2.Zero, pivot.Call("GetPlatformValue"));
    }

    [Fact]
    public void A_class_derived_from_a_label_shows_its_text_and_keeps_its_own_fields()
    {
        var part = new PartRecord("Birchen.UI.LetterraEx");
        part.Set("Text", "Ferry");
        part.Set("m_labelName", "title");
        var copy = views.Builder.Build(new NodeTemplate("Node") { Parts = { part } }).Clone();
        var label = copy.Get<Label>()!;
        Assert.Equal(("Ferry", "title"), (label.Text, ListedObject.Of(label)!["m_labelName"]));
    }

    [Fact]
    public void A_second_component_of_a_single_class_is_refused()
    {
        var name = Tables.Rows.First(row => row.IsConcrete && row.Modifiers.Contains("single")).FullName;
        Assert.Throws<ViewException>(() => views.Builder.Build(new NodeTemplate("Node") { Parts = { new PartRecord(name), new PartRecord(name) } }));
    }

    [Theory]
    [InlineData("LumoGame.Card.CardCollectionInfo", "GetCardRarity", 0)]
    [InlineData("Phono.AudioManager", "IsInitialized", false)]
    [InlineData("LumoGame.Duel.DuelCoinDialog", "useFieldView", false)]
    [InlineData("LumoGame.Dialog.CommonDialog.EntryButtonData", "contentType", 0)]
    [InlineData("LumoGame.Duel.CardPlace", "GetCardRoot", null)]
    [InlineData("LumoGame.Duel.CardPlace", "Terminate", null)]
    public void A_call_gives_the_empty_value(string className, string operation, object? expected) =>
        Assert.Equal(expected, Stub(className).Call(operation));

    [Fact]
    public void A_record_that_a_call_gives_has_all_its_fields()
    {
        var record = (ListedObject)Stub("LumoGame.Duel.Engine").Call("GetBasicValByUniqueId", 1)!;
        Assert.Equal([(short)0, 0], [record["CardID"], record["Atk"]]);
        Assert.Throws<MissingFieldException>(() => record["Misspelled"]);
    }

    [Fact]
    public void An_out_parameter_is_emptied_and_a_ref_parameter_stays()
    {
        object?[] first = [7, 1.5f], second = [5UL, 1, 2];
        Stub("LumoGame.Card.CardPictureFontHelper").Call("GetNormalTextFontSize", first);
        Stub("LumoGame.Duel.BITDEF_STD").Call("SetBitData", second);
        Assert.Equal([7, 0f, 5UL], [first[0], first[1], second[0]]);
    }

    [Fact]
    public void A_content_widget_answers_with_its_own_node()
    {
        var node = views.Builder.Build(new NodeTemplate("Node") { Parts = { new PartRecord("CommonDialogTextWidget") } });
        Assert.Same(node, node.Get<ListedPart>()!.Call("gameObject"));
    }

    [Theory]
    [InlineData("DLL_DuelDlgGetMixNum", "System.Int32", "")]
    [InlineData("DLL_DuelGetCardBasicVal", "System.Void", "System.Int32,System.Int32,System.Int32,LumoGame.Duel.Engine/BasicVal&")]
    [InlineData("DLL_DuelGetCardPropByUniqueID", "System.IntPtr", "System.Int32")]
    public void A_native_entry_fails_with_its_signature(string name, string result, string parameters) => Assert.Equal(
        $"The method '{result} LumoGame.Duel.Engine::{name}({parameters})' has no implementation.",
        Assert.Throws<MissingMethodException>(() => Stub("LumoGame.Duel.Engine").Call(name)).Message);

    private static ListedObject Stub(string className) => new() { Class = ClassTables.TypeOf(Tables.Find(className)!) };

    private static object? SampleOf(FoundType type) => type switch
    {
        { Row: { IsEnumeration: true, Base: null } } or { Word: "int32" } => 77,
        { Word: "string" } => "kept",
        { Word: "bool" } => true,
        { Word: "float32" } => 1.5f,
        { Word: "vector3" } => Vector3.One,
        _ => null,
    };
}
