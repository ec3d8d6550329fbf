namespace Corvane3.Tools.Lab;

/// <summary>Something that has to hold for every card, whatever its text says.</summary>
internal interface ITrial
{
    IEnumerable<Fault> FaultsOf(int card);
}
