using App;

MainThread.Claim();
try
{
    return args switch
    {
#if !FOR_PLAYERS
        ["--help" or "-h"] => Workshop.Run(args),
#endif
        [] or [['-', '-', ..], ..] => Play.Game(new Arguments(args)),
#if FOR_PLAYERS
        _ => Play.Game(new Arguments([])),
#else
        _ => Workshop.Run(args),
#endif
    };
}
catch (WrongArgument wrong)
{
    Log.Error(wrong.Message);
    return 2;
}
catch (Exception fault)
{
    Log.Exception(fault);
#if FOR_PLAYERS
    LastWords.Say($"The game cannot go on: {fault.Message}");
#endif
    return 1;
}
