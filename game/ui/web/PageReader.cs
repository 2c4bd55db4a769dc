/*
 * Turns a page's HTML into a flat list of blocks, a list of link targets and the game's messages.
 * Read parses the page and walks its body depth first: words and inline marks gather in one
 * buffer, and each block element empties that buffer into the list before and after its own
 * content. The buffer and both lists belong to one page, so Read makes a new reader for each.
 */
using System.Text;
using AngleSharp.Dom;
using AngleSharp.Html.Parser;

namespace Mewkin2;

/// <summary>
/// Takes headings, paragraphs, lists, pictures and links from a page. Everything else that is written comes as plain
/// text; scripts, styles and embedded things are left out, and nothing is fetched or run.
/// </summary>
public sealed class PageReader
{
    const string LinkColor = "#D9622A", FaintColor = "#A88A6C";

    readonly List<PageBlock> blocks = [];
    /// <summary>
    /// A target's place here is the number in its link mark, so entries may only be added at the
    /// end. The same target written twice gets two numbers.
    /// </summary>
    readonly List<string> links = [];
    /// <summary>
    /// The block being read, marks included; EndBlock empties it.
    /// </summary>
    readonly StringBuilder text = new();
    readonly Uri address;
    readonly bool isOnIsland;

    PageReader(Uri address, bool isOnIsland) => (this.address, this.isOnIsland) = (address, isOnIsland);

    /// <param name="html">The page.</param>
    /// <param name="address">Where it lies.</param>
    /// <param name="isOnIsland">Elsewhere, links to the island's places are plain words.</param>
    public static PageContent Read(string html, Uri address, bool isOnIsland = true)
    {
        var document = new HtmlParser().ParseDocument(html);
        var reader = new PageReader(address, isOnIsland);
        reader.ReadChildren(document.Body!, PageBlockKind.Text);
        // Words after the last block element are still in the buffer and would be lost without
        // this.
        reader.EndBlock(PageBlockKind.Text);
        // "<meta name="game" content="messageUnreadCount:3">"
        var messages = document.Head!.QuerySelectorAll("meta[name=game]").Select(static meta => meta.GetAttribute("content") ?? "");
        return new PageContent(reader.blocks, reader.links, [.. messages]);
    }

    void ReadChildren(INode parent, PageBlockKind kind)
    {
        foreach (var node in parent.ChildNodes)
        {
            // Nodes that are neither text nor element, such as comments, are passed over.
            if (node is IText words)
                Write(words.Data);
            else if (node is IElement element)
                ReadElement(element, kind);
        }
    }

    void ReadElement(IElement element, PageBlockKind kind)
    {
        switch (element.LocalName)
        {
            case "script" or "style" or "template" or "noscript" or "iframe" or "object" or "svg" or "form" or "video" or "audio":
                break;
            case "h1": ReadBlock(element, PageBlockKind.Title, kind); break;
            case "h2" or "h3" or "h4" or "h5" or "h6": ReadBlock(element, PageBlockKind.Heading, kind); break;
            case "li": ReadBlock(element, PageBlockKind.Item, kind); break;
            // Inside a list item these keep the item's kind, so a p in an li becomes an Item and
            // not a Text.
            case "p" or "div" or "section" or "article" or "header" or "footer" or "main" or "ul" or "ol" or "dl" or "dt" or "dd"
                or "table" or "tr" or "blockquote" or "pre":
                ReadBlock(element, kind == PageBlockKind.Item ? kind : PageBlockKind.Text, kind);
                break;
            case "hr": AddBlock(new PageBlock(PageBlockKind.Line, ""), kind); break;
            // An image without a usable address falls through to the default, where it has no
            // children and leaves nothing.
            case "img" when Resolve(element.GetAttribute("src")) is { } picture:
                AddBlock(new PageBlock(PageBlockKind.Picture, element.GetAttribute("alt") ?? "", picture), kind);
                break;
            case "br": text.Append('\n'); break;
            case "b" or "strong": ReadMarked(element, kind, "<b>", "</b>"); break;
            case "i" or "em": ReadMarked(element, kind, "<i>", "</i>"); break;
            case "small": ReadMarked(element, kind, $"<size=80%><color={FaintColor}>", "</color></size>"); break;
            // When the condition fails, the default reads the children, so the words stay and only
            // the link is gone.
            case "a" when element.GetAttribute("href") is { Length: > 0 } target
                && (isOnIsland || !target.StartsWith("goTo:", StringComparison.Ordinal)):
                links.Add(target);
                // The target has just been added, so its index is Count - 1: the page's first link
                // gets 0.
                ReadMarked(element, kind, $"<link={links.Count - 1}><color={LinkColor}><b>", "</b></color></link>");
                break;
            default: ReadChildren(element, kind); break;
        }
    }

    void ReadMarked(IElement element, PageBlockKind kind, string begin, string end)
    {
        text.Append(begin);
        ReadChildren(element, kind);
        text.Append(end);
    }

    void ReadBlock(IElement element, PageBlockKind kind, PageBlockKind around)
    {
        // What was gathered so far belongs to the surrounding block and must go out under that
        // kind. A div with "A", an h2 with "B" and then "C" gives Text "A", Heading "B", Text "C".
        EndBlock(around);
        ReadChildren(element, kind);
        EndBlock(kind);
    }

    void AddBlock(PageBlock block, PageBlockKind around)
    {
        EndBlock(around);
        blocks.Add(block);
    }

    void EndBlock(PageBlockKind kind)
    {
        // Trimming also drops blocks that hold only spaces, such as the indentation between two
        // elements.
        var written = text.ToString().Trim();
        text.Clear();
        if (written.Length > 0)
            blocks.Add(new PageBlock(kind, written));
    }

    /// <summary>Runs of spaces and line ends count as one space, as in every browser.</summary>
    void Write(string words)
    {
        // The buffer's last character decides about a space, so none is written at the start of a
        // block or right after a br.
        foreach (var c in words)
        {
            if (c is not (' ' or '\t' or '\r' or '\n'))
                // What looks like a mark of the interface is none.
                text.Append(c == '<' ? '＜' : c);
            else if (text.Length > 0 && text[^1] is not (' ' or '\n'))
                text.Append(' ');
        }
    }

    /// <summary>
    /// Relative targets are taken from the page's own address. A missing target, or one that ends
    /// up as anything but https, gives null.
    /// </summary>
    Uri? Resolve(string? target)
        => Uri.TryCreate(address, target, out var resolved) && resolved.Scheme == Uri.UriSchemeHttps ? resolved : null;
}
