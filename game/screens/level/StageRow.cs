namespace Kvor.Gui;

/// <summary>One dot for each stage of a level: done, running, or to come.</summary>
public sealed class StageRow : Component
{
    private readonly List<GameStageItem> dots = [];

    [Authored] private GameStageItem template;

    private int current;

    public void Create(int amount)
    {
        this.DestroyAllChildren();
        dots.Clear();
        for (int i = 0; i < amount; i++)
        {
            dots.Add(template.Copy(Transform));
            dots[i].IsFirst = i == 0;
        }
    }

    public void SetCurrent(int index)
    {
        current = index;
        for (int i = 0; i < dots.Count; i++)
            dots[i].SetFilled(isDone: i < index, isRunning: i == index);
    }

    /// <summary>The running stage gets its tick before the next one begins.</summary>
    public void Tick()
    {
        if (current < dots.Count)
            dots[current].SetFilled(isDone: true);
    }
}
