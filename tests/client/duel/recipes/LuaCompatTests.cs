using Kestrel.Duel.Recipe;

namespace Corvane3.Tests.Client;

public sealed class LuaCompatTests
{
    [Theory]
    [InlineData("a ~= b", "a ~= b")]
    [InlineData("x = a & b | c", "x = @bor(@band(a,b),c)")]
    [InlineData("a | b ~ c & d >> 1", "@bor(a,@bxor(b,@band(c,@shr(d,1))))")]
    [InlineData("a << b << c", "@shl(@shl(a,b),c)")]
    [InlineData("a & ~c:GetType()", "@band(a,@bnot(c:GetType()))")]
    [InlineData("e:GetHandler():GetType() & m ~= 0", "@band(e:GetHandler():GetType(),m) ~= 0")]
    [InlineData("t[1].x | 0x1p-2", "@bor(t[1].x,0x1p-2)")]
    [InlineData("f'x' & g{1}", "@band(f'x',g{1})")]
    [InlineData("a & -b", "@band(a,-b)")]
    [InlineData("return(a)&b or~c", "return @band((a),b) or @bnot(c)")]
    [InlineData("(a + b) & c", "@band((a + b),c)")]
    [InlineData("a - b // c * d", "a - @idiv(b,c) * d")]
    [InlineData("f(~a & 1 | b).c[d ~ ~e] << ~(g & 2)", "@shl(f(@bor(@band(@bnot(a),1),b)).c[@bxor(d,@bnot(e))],@bnot((@band(g,2))))")]
    [InlineData("s = 'a & b' .. [==[ | ]] ]==] -- c // d", "s = 'a & b' .. [==[ | ]] ]==] -- c // d")]
    public void Operators_become_calls(string source, string expected)
    {
        Assert.True(LuaCompat.TryRewrite(source, out var result, out var reason), reason);
        Assert.Equal(expected.Replace("@", "__kstr_"), result);
    }

    [Theory]
    [InlineData("a + b & c", "'&' mixed with tighter operator '+'")]
    [InlineData("a << b .. c", "'<<' mixed with tighter operator '..'")]
    [InlineData("a * b // c", "'//' mixed with tighter operator '*'")]
    [InlineData("a / b // c", "'//' mixed with tighter operator '/'")]
    [InlineData("a % b // c", "'//' mixed with tighter operator '%'")]
    [InlineData("#a // c", "'//' mixed with tighter operator '#'")]
    [InlineData("x = -a // c", "'//' mixed with tighter operator '-'")]
    [InlineData("~a ^ b", "'~' mixed with tighter operator '^'")]
    [InlineData("x = ~", "unary ~ with a non-term operand")]
    [InlineData("... | b", "'|' with a non-term left operand")]
    [InlineData("a | (b", "'|' with a non-term right operand")]
    [InlineData("a | b --[[", "unterminated long comment")]
    [InlineData("a | [=[ ]]", "unterminated long string")]
    [InlineData("a | 'b\n'", "unterminated string")]
    [InlineData("a | $", "unexpected character '$'")]
    public void What_would_change_its_meaning_is_refused(string source, string expected) =>
        Assert.Equal((false, source, expected), (LuaCompat.TryRewrite(source, out var result, out var reason), result, reason));

    [Theory]
    [InlineData(511, "")]
    [InlineData(512, "unary ~ rewrite did not converge")]
    public void The_number_of_replacements_is_limited(int count, string expected)
    {
        LuaCompat.TryRewrite(string.Concat(Enumerable.Repeat("x=~1;", count)), out _, out var reason);
        Assert.Equal(expected, reason);
    }

    [Fact]
    public void A_term_as_long_as_a_script_needs_no_deep_stack()
    {
        var (term, result) = ("a" + string.Concat(Enumerable.Repeat(".a", 32_000)), "");
        var thread = new Thread(() => LuaCompat.TryRewrite($"x = {term} & 1", out result, out _), maxStackSize: 1 << 20);
        thread.Start();
        thread.Join();
        Assert.Equal($"x = __kstr_band({term},1)", result);
    }
}
