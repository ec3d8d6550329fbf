using System.Reflection;
using Xunit.v3;

[assembly: Corvane3.Tests.FailOnLoggedError]
[assembly: CaptureConsole] // a test that fails shows its own log, and no other

namespace Corvane3.Tests;

/// <summary>Checks <see cref="LoggedErrors"/> after every test.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
internal sealed class FailOnLoggedErrorAttribute : BeforeAfterTestAttribute
{
    public override void After(MethodInfo methodUnderTest, IXunitTest test) => LoggedErrors.Verify();
}
