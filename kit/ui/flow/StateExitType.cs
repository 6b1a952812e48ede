namespace Modules.UiKit;

/// <summary>Where the flow goes when a state is closed.</summary>
public enum StateExitType
{
    /// <summary>To the first of the state's transitions that passes.</summary>
    Exit = 0,

    /// <summary>Back to the state before it.</summary>
    Rollback = 1,
}

/// <summary>A state that is skipped is left the moment it is reached, without being entered.</summary>
public enum StateSkipType
{
    None = 0,
    Exit = 1,
    Rollback = 2,
}
