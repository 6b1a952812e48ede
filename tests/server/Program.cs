using System.Globalization;
using Server;

// Started by hand: dotnet run --project tests/server [PORT]. The file beside it may be edited while it runs.
const int UsualPort = 5080;
string manifest = Path.Combine(AppContext.BaseDirectory, "tests.json");
for (string? folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
    if (File.Exists(Path.Combine(folder, "tests", "server", "tests.json")))
        manifest = Path.Combine(folder, "tests", "server", "tests.json");
using var server = new LocalServer(args is [var port] ? int.Parse(port, CultureInfo.InvariantCulture) : UsualPort) { Manifest = () => File.ReadAllText(manifest) };
server.Asked += static line => Console.WriteLine(line);
Console.WriteLine(
    $"""
    The game's server for developers is at {server.Address}. Play with it:
      dotnet run --project app -- --server {server.Address}
    Prices and other values stand in {manifest}; the next start of the game takes them.
    Words: "delete" lets the last player's data be deleted, "refuse" and "allow" change what he said, an empty line ends it.
    """
);
while (Console.ReadLine() is not "" and var word)
    // Without a terminal it runs until it is stopped.
    if (word is null)
        Thread.Sleep(Timeout.Infinite);
    else if (server.LastPlayer is not { } player)
        Console.WriteLine("There is no player yet.");
    else if (word == "delete")
        server.Delete(player);
    else
        server.SetTargeting(player, word == "allow");
