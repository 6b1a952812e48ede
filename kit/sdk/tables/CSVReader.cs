using System.Text;

namespace Modules.General;

/// <summary>
/// Tables as text, in a grammar of their own: a comma right after a quote never ends a field, two quotes stand for one, and quote-comma-quote for a comma.
/// </summary>
public static partial class CSVReader
{
    /// <summary>A line with it is a comment.</summary>
    public const string COMMENT_KEY = "[@comment]";

    private const string Quote = "\"\"";
    private const string Comma = "\",\"";

    public static string[] SplitCsvGridByRows(string csvText) =>
        [.. csvText.Split('\n').Where(static line => !line.Contains(COMMENT_KEY, StringComparison.Ordinal))];

    /// <summary>The fields of a line. One comma at its very end belongs to the last field.</summary>
    public static string[] SplitCsvLine(string line)
    {
        var fields = new List<string>();
        var field = new StringBuilder();
        // One pass: what was written as a quote must not be taken for a part of a comma afterwards.
        for (int i = 0; i < line.Length; i++)
        {
            if (line[i] == ',' && i < line.Length - 1 && (i == 0 || line[i - 1] != '"'))
            {
                fields.Add(field.ToString());
                field.Clear();
            }
            else if (line.AsSpan(i).StartsWith(Quote))
            {
                field.Append('"');
                i += Quote.Length - 1;
            }
            else if (line.AsSpan(i).StartsWith(Comma))
            {
                field.Append(',');
                i += Comma.Length - 1;
            }
            else
            {
                field.Append(line[i]);
            }
        }
        if (line.Length > 0)
            fields.Add(field.ToString());
        return [.. fields];
    }

    /// <summary>Cells by column and row. One column and one row more than needed stay empty.</summary>
    public static string?[,] SplitCsvGrid(string csvText)
    {
        string[][] rows = Array.ConvertAll(SplitCsvGridByRows(csvText), SplitCsvLine);
        var grid = new string?[rows.Select(static row => row.Length).DefaultIfEmpty().Max() + 1, rows.Length + 1];
        for (int y = 0; y < rows.Length; y++)
            for (int x = 0; x < rows[y].Length; x++)
                grid[x, y] = rows[y][x];
        return grid;
    }

    /// <summary>Writes each row that begins with something to the log.</summary>
    public static void DebugOutputGrid(string?[,] grid)
    {
        for (int y = 0; y < grid.GetLength(1) - 1; y++)
        {
            if (grid[0, y].IsNullOrEmpty())
                continue;
            var row = new StringBuilder();
            for (int x = 0; x < grid.GetLength(0) - 1; x++)
                row.Append(grid[x, y]).Append(", ");
            CustomDebug.Log(row);
        }
    }

    /// <summary>A text as one field, which reads back as it was.</summary>
    public static string GetJsonStringWithCsvFormat(string json) =>
        json.Replace("\"", Quote, StringComparison.Ordinal).Replace(",", Comma, StringComparison.Ordinal);
}
