using System.Net;
using System.Text.RegularExpressions;

namespace Modules.CrossPromo;

/// <summary>What can be shown of a web page without a browser: its title, its first picture, and where its links lead.</summary>
/// <param name="Picture">It must stand in the page itself.</param>
/// <param name="Links">Address and words of each.</param>
internal sealed partial record PageFile(string Title, Texture? Picture, IReadOnlyList<(string Address, string Words)> Links)
{
    public static PageFile Read(string path)
    {
        string text = File.ReadAllText(path);
        var (title, picture) = (Text(TitlePattern().Match(text).Groups[1].Value), PictureOf(text));
        if (title.Length == 0 && picture is null)
            throw new InvalidDataException("The page has neither a title nor a picture.");
        var links = LinkPattern().Matches(text).Select(static link => (WebUtility.HtmlDecode(link.Groups[1].Value), Text(link.Groups[2].Value)));
        return new PageFile(title, picture, [.. links]);
    }

    private static Texture? PictureOf(string page)
    {
        try
        {
            return PicturePattern().Match(page) is { Success: true } found ? PictureFile.Read(Convert.FromBase64String(found.Groups[1].Value)) : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    private static string Text(string marked) => WebUtility.HtmlDecode(MarkPattern().Replace(marked, "")).Trim();

    [GeneratedRegex("<title[^>]*>(.*?)</title>", RegexOptions.IgnoreCase | RegexOptions.Singleline)]
    private static partial Regex TitlePattern();

    [GeneratedRegex("""<img[^>]*\ssrc\s*=\s*["']data:image/[a-z+]+;base64,([^"']+)["']""", RegexOptions.IgnoreCase)]
    private static partial Regex PicturePattern();

    [GeneratedRegex("""<a\s[^>]*href\s*=\s*["']([^"']+)["'][^>]*>(.*?)</a>""", RegexOptions.IgnoreCase | RegexOptions.Singleline)]
    private static partial Regex LinkPattern();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex MarkPattern();
}
