public static class DefaultView
{
    /// <summary>The camera sees the scene as it was made.</summary>
    public static void SetDefaultValues(this GameManager game)
    {
        World.First<CameraTweener>(evenInactive: true)?.SetBaseValues();
        game.GameCamera.Owner.IsActive = true;
    }
}
