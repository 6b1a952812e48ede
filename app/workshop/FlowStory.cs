using Quellan.Pipes;

namespace App;

/// <summary>Tells what liquid does in a network that was written in a few lines.</summary>
internal static class FlowStory
{
    public static int Tell(string file, Arguments options)
    {
        options.MustBeAmong("--seconds");
        try
        {
            Console.WriteLine(FlowTimeline.Of(NetworkText.Read(File.ReadAllText(file)), Arguments.Number(options.Get("--seconds", "20"))));
            return 0;
        }
        catch (Exception fault) when (fault is FormatException or IOException)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
    }
}
