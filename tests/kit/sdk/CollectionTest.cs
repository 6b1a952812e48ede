using Modules.General;

namespace Tests.Kit;

public sealed class CollectionTest : EngineTest
{
    [Fact]
    public void Shuffling_mixes_the_list_itself()
    {
        List<int> list = [1, 2, 3, 4];
        int[] array = [1, 2, 3, 4];
        list.Shuffle(static (from, _) => from);
        array.Shuffle(static (from, _) => from);
        Assert.Equal([2, 3, 4, 1], list);
        Assert.Equal(list, array);

        // The runtime has a Shuffle of its own that leaves the list alone: it must not be the one that is called.
        list = [.. Enumerable.Range(0, 100)];
        list.Shuffle();
        Assert.NotEqual(Enumerable.Range(0, 100), list);
        Assert.Equal(Enumerable.Range(0, 100), list.Order());
    }

    [Theory]
    [InlineData(5, 0, 1)]
    [InlineData(5, 3, 3)]
    [InlineData(5, 7, 5)]
    [InlineData(0, 2, 0)]
    public void Random_objects_stand_at_different_places(int length, int wanted, int expected)
    {
        var picked = Enumerable.Range(0, length).RandomObjects(wanted);
        Assert.Equal(expected, picked.Count);
        Assert.Equal(expected, picked.Distinct().Count());
    }

    [Fact]
    public void Empty_lists_answer_with_the_default()
    {
        List<int> none = [];
        Assert.Equal((0, 0, 0), (none.FirstObject(), none.LastObject(), none.RandomObject()));
        Assert.Equal((0, 0), (none.First(), none.Last()));
        Assert.Null(((List<string>?)null).Last());
        Assert.Throws<ArgumentOutOfRangeException>(() => none.Dequeue());
        Assert.Equal(0, new HashSet<int> { 3 }.ItemAtIndexLinear(1));
    }

    [Theory]
    [InlineData(99, 5, new[] { 1, 2, 3, 5 })]
    [InlineData(-4, 5, new[] { 5, 1, 2, 3 })]
    [InlineData(1, 5, new[] { 1, 5, 2, 3 })]
    [InlineData(1, 3, new[] { 1, 2, 3 })]
    public void What_is_there_is_not_inserted_again(int index, int element, int[] expected)
    {
        List<int> list = [1, 2, 3];
        Assert.Equal(expected.Length > 3, list.InsertExclusive(index, element));
        Assert.Equal(expected, list);
    }

    [Fact]
    public void Differences_are_listed_as_often_as_they_occur() => Assert.Equal([1, 2, 2, 4], new[] { 1, 2, 2, 3 }.Diff([3, 4]));

    [Fact]
    public void Destroyed_things_count_as_none()
    {
        var (a, b) = (new SceneObject("a"), new SceneObject("b"));
        SceneObject?[] things = [a, b];
        b.DestroyNow();
        Assert.True(things.ArrayContains(a));
        Assert.False(things.ArrayContains(b));
        Assert.True(things.ArrayEqual([a, null]));
        Assert.False(things.ArrayEqual([b, b]));
        Assert.False(things.ArrayEqual([a]));
    }

    [Fact]
    public void Arrays_are_filled_row_by_row_and_keep_their_identity()
    {
        int next = 0;
        Assert.Equal(5, new int[3, 2].FillWith(() => next++)[2, 1]);
        Assert.Equal(10, new int[3, 2].FillWith(static (x, y) => x + 10 * y)[0, 1]);
        Assert.Equal([0, 1, 4], new List<int> { 9 }.InitWith(static i => i * i, 3));

        int[] three = [1, 2, 3];
        Assert.Same(three, three.EnsureLength(2, ensureAtLeast: true));
        Assert.Equal([0, 0], three.EnsureLength(2, ensureAtLeast: false));
        Assert.Same(three, three.RemoveAt(3));
        Assert.Equal([1, 3], three.RemoveAt(1));

        int[]? grown = null;
        ArrayHelper.AddArrayElement(ref grown, 4);
        Assert.Equal([4], grown);
        ArrayHelper.DeleteArrayElement(ref grown, 0);
        Assert.Empty(grown);
    }
}
