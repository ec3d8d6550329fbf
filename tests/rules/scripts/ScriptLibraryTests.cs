using System.Text;
using Corvane3.Rules;

namespace Corvane3.Tests.Rules;

public class ScriptLibraryTests
{
    /// <summary>Native code writes the compiled script through a delegate, in some thousand calls. One that was collected meanwhile ends the process.</summary>
    [Fact]
    public async Task Scripts_compile_while_garbage_is_collected()
    {
        var script = Encoding.UTF8.GetBytes("return {" + string.Concat(Enumerable.Range(0, 2_000).Select(i => $"a{i} = {i}.5,")) + "}");
        var expected = ScriptLibrary.Compile("many.lua", script).Chunk;
        var isDone = false;
        var collecting = Task.Run(() => { while (!Volatile.Read(ref isDone)) GC.Collect(0); }, TestContext.Current.CancellationToken);
        for (var i = 0; i < 5; i++) Assert.Equal(expected, ScriptLibrary.Compile("many.lua", script).Chunk);
        Volatile.Write(ref isDone, true);
        await collecting;
    }
}
