using System.Net;
using Markdig;
using Markdig.Extensions.AutoIdentifiers;
using Markdig.Syntax;
using Markdig.Syntax.Inlines;

namespace Corvane3.Tools.Content;

/// <summary>Makes a page for web browsers, which every player has, from a text in Markdown.</summary>
internal static class WebPage
{
    private const string Style = """
        body { max-width: 56rem; margin: 2rem auto; padding: 0 1.25rem; font: 1rem/1.6 system-ui, sans-serif; color: #2a2620; background: #faf7f0; }
        h1, h2 { line-height: 1.2; } h2 { margin-top: 2.5rem; } a { color: #8a5a12; }
        table { border-collapse: collapse; margin: 1rem 0; } thead:not(:has(th:not(:empty))) { display: none; }
        th, td { padding: .35rem .75rem; border: 1px solid #d8cfbd; text-align: left; vertical-align: top; }
        code { padding: 0 .25rem; background: #efe8d9; border-radius: .2rem; font-size: .9em; }
        pre { padding: .75rem 1rem; background: #efe8d9; overflow-x: auto; } pre code { padding: 0; }
        @media (prefers-color-scheme: dark) { body { color: #e8e2d4; background: #1d1b18; } a { color: #e0b060; }
          th, td { border-color: #4a443a; } code, pre { background: #2b2823; } }
        """;

    private static readonly MarkdownPipeline Pipeline =
        new MarkdownPipelineBuilder().UsePipeTables().UseGenericAttributes().UseAutoIdentifiers(AutoIdentifierOptions.GitHub).Build();

    public static string From(string markdown)
    {
        var page = Markdown.Parse(markdown, Pipeline);
        var title = page.OfType<HeadingBlock>().FirstOrDefault()?.Inline?.Descendants<LiteralInline>().FirstOrDefault()?.Content.ToString();
        return $"""
            <!DOCTYPE html>
            <html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>{WebUtility.HtmlEncode(title)}</title>
            <style>
            {Style}
            </style></head><body>
            {page.ToHtml(Pipeline)}</body></html>
            """;
    }
}
