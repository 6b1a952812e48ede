using Benchmarks;

// Each prints what it measured beside its budget. "-- NAME NAME" runs only these.
(string Name, Action Run)[] benchmarks =
[
    ("content", ContentBenchmark.Run),
    ("container", ContainerBenchmark.Run),
    ("drawing", DrawingBenchmark.Run),
    ("events", EventBenchmark.Run),
    ("interface", InterfaceBenchmark.Run),
    ("liquid", LiquidBenchmark.Run),
    ("motion", MotionBenchmark.Run),
    ("objects", ObjectBenchmark.Run),
    ("physics", PhysicsBenchmark.Run),
    ("pictures", PictureBenchmark.Run),
    ("pipes", PipeBenchmark.Run),
    ("play", PlayBenchmark.Run),
    ("prizes", PrizeBenchmark.Run),
    ("ropes", RopeBenchmark.Run),
    ("sand", SandBenchmark.Run),
    ("scheduler", SchedulerBenchmark.Run),
    ("screens", ScreensBenchmark.Run),
    ("segment", SegmentBenchmark.Run),
    ("sound", SoundBenchmark.Run),
    ("town", TownBenchmark.Run),
    ("tweens", TweenBenchmark.Run),
];

if (args.FirstOrDefault(word => !benchmarks.Any(one => one.Name == word)) is { } unknown)
{
    Console.Error.WriteLine($"There is no benchmark '{unknown}'. There are {string.Join(", ", benchmarks.Select(static one => one.Name))}.");
    return 2;
}
foreach (var (name, run) in benchmarks)
{
    if (args.Length > 0 && !args.Contains(name))
        continue;
    Console.WriteLine(name);
    run();
}
return 0;
