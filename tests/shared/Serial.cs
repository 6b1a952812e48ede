// The engine's rooms are static, as in the game: tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
