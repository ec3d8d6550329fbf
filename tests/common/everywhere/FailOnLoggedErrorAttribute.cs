using System.Reflection;
using Xunit.v3;

[assembly: Corvane3.Tests.FailOnLoggedError]

namespace Corvane3.Tests;

/// <summary>Checks <see cref="LoggedErrors"/> after every test.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
internal sealed class FailOnLoggedErrorAttribute : BeforeAfterTestAttribute
{
    public override void After(MethodInfo methodUnderTest, IXunitTest test) => LoggedErrors.Verify();
}
