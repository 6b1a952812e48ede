using System.Reflection;
using Modules.General;

namespace Scenes;

/// <summary>A line for each service of the start-up queue: how it is doing, and whether it is found.</summary>
internal sealed class StartUpBoard
{
    private readonly Dictionary<string, Transform> lines = [];
    private string starting = "";

    /// <summary>The services that have come into the registry, in this order.</summary>
    public List<string> Found { get; } = [];

    public void Show(params Type[] services)
    {
        Sheet.Eye();
        Assets.Load<SceneObject>("Scenes/StartUp")!.Copy();
        var line = Assets.Load<SceneObject>("Scenes/Parts/StartingService")!;
        foreach (var service in services)
        {
            lines[service.Name] = line.Copy(World.Find("Lines")!.Transform).Transform;
            Part(service.Name, "Order").Text = $"{service.GetCustomAttribute<InitQueueServiceAttribute>()!.Order}";
            Part(service.Name, "Name").Text = service.Name.Replace("ExampleService", "", StringComparison.Ordinal).ToUpperInvariant();
        }
        InitializationQueue.Instance.OnServicePreInit += service => Say(starting = service.GetType().Name, "starts", "#FF9A2E");
        InitializationQueue.Instance.OnServicePostInit += Tick;
    }

    public string StateOf<T>() => Part(typeof(T).Name, "State").Text;

    public void Complain(IInitializableService service, InitializationStatus status) => Say(service.GetType().Name, $"{status}", "#FF4D5E");

    private void Tick()
    {
        Found.Add(starting);
        if (Part(starting, "State").Text == "starts")
            Say(starting, "ready", "#3FAF50");
        lines[starting].Children.First(static child => child.Name == "Found").ScaleTo(1, 0.35f, Ease.OutBack);
    }

    private void Say(string service, string state, string color) =>
        (Part(service, "State").Text, Part(service, "State").Color) = (state, Color.Parse(color));

    private Label Part(string service, string name) => lines[service].Children.First(child => child.Name == name).Get<Label>()!;
}
