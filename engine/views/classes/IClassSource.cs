namespace Corvane3.Engine.Views;

/// <summary>Knows classes that are described by data. The registry asks it for the names that no type has.</summary>
public interface IClassSource
{
    PartClass? Find(string name);

    PartClass? FindRecord(string name);
}
