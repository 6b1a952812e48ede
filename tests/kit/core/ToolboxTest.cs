#define CORVEX_ASSERTIONS
using System.Reflection;
using Modules.Corvex;
using Modules.Corvex.Assertions;
using Modules.Corvex.Reflection;
using Modules.Corvex.Utilities;
using Assert = Xunit.Assert;
using Check = Modules.Corvex.Assertions.Assert;

namespace Tests.Kit;

public sealed class ToolboxTest
{
    [Fact]
    public void Versions_have_a_total_order()
    {
        string[] ascending = ["1.02", "1.2", "1.2.0", "1.10", "2"];
        for (int i = 0; i < ascending.Length; i++)
            for (int j = 0; j < ascending.Length; j++)
                Assert.Equal(i.CompareTo(j), new ExtendedVersion(ascending[i]).CompareTo(new ExtendedVersion(ascending[j])));
        Assert.Equal(1, new ExtendedVersion(1).CompareTo((object?)null));
        Assert.Equal("Argument must be ExtendedVersion instance!", Assert.Throws<ArgumentException>(() => new ExtendedVersion(1).CompareTo("1")).Message);
        Assert.Equal("v1", Assert.Throws<ArgumentNullException>(() => new ExtendedVersion(1) > null!).ParamName);
    }

    [Fact]
    public void Versions_keep_their_text()
    {
        var version = new ExtendedVersion("1.02");
        Assert.Equal("1.02", version.ToString());
        Assert.Equal("1.2", version.Clone().ToString());
        Assert.True(version != new ExtendedVersion("1.2"));
        Assert.True(version == new ExtendedVersion("1.02"));
        Assert.Equal(version.GetHashCode(), new ExtendedVersion("1.02").GetHashCode());
        Assert.Equal("3.0.7", new ExtendedVersion(3, 0, 7).ToString());
    }

    [Theory]
    [InlineData(" ", typeof(ArgumentException), "Empty version string is not allowed!")]
    [InlineData("1..2", typeof(ArgumentException), "Can't parse version !")]
    [InlineData("1.x.-2", typeof(ArgumentException), "Can't parse version x!")]
    [InlineData("1.-2", typeof(ArgumentOutOfRangeException), "Negative version numbers like -2 are not allowed! (Parameter 'subversion')")]
    public void Bad_versions_are_refused(string text, Type error, string message) =>
        Assert.Equal(message, Assert.Throws(error, () => new ExtendedVersion(text)).Message);

    [Theory]
    [InlineData("Splash", 1080, 1920, PlatformSplashOrientation.Portrait, "Splash (1080x1920, Portrait)")]
    [InlineData("Splash", 0, 0, PlatformSplashOrientation.Portrait, "Splash (Portrait)")]
    [InlineData("Splash", 0, 0, PlatformSplashOrientation.Universal, "Splash ")]
    [InlineData(" ", 10, 20, PlatformSplashOrientation.Universal, "(10x20)")]
    public void Splashes_describe_themselves(string description, int width, int height, PlatformSplashOrientation orientation, string expected) =>
        Assert.Equal(expected, new PlatformSplash("key", description, width, height, 0, orientation).ToString());

    [Fact]
    public void A_failed_check_points_at_its_caller()
    {
        Check.IsTrue(true);
        Check.IsNull(null);
        var error = Assert.Throws<AssertionException>(() => Check.AreEquals(actual: 3, expected: 4));
        Assert.Equal("Assertion exception.\nExpected: '4'\nBut was: '3'", error.Message);
        Assert.Contains(nameof(A_failed_check_points_at_its_caller), error.StackTrace);
        Assert.DoesNotContain("AreEquals", error.StackTrace);
        Assert.Equal("why", Assert.Throws<AssertionException>(() => Check.IsNotNull(null, "why")).Message);
    }

    private sealed class Safe
    {
        private static int opened = 1;
        private readonly int code = 7;

        private int Code => code;

        private static int Add(int a, int b) => a + b + opened - opened;
    }

    [Fact]
    public void Members_are_found_by_name()
    {
        var safe = new Safe();
        Assert.Equal(7, ReflectionHelper.GetPropertyValue<int>(typeof(Safe), safe, "Code"));
        ReflectionHelper.SetFieldValue(typeof(Safe), null, "opened", 2);
        Assert.Equal(2, ReflectionHelper.GetFieldValue<int>(typeof(Safe), null, "opened"));
        Assert.Null(ReflectionHelper.GetFieldValue<string>(typeof(Safe), null, "code"));
        Assert.Throws<InvalidCastException>(() => ReflectionHelper.GetFieldValue<string>(typeof(Safe), safe, "code"));
        Assert.Equal(7, ReflectionHelper.CreateDelegateToPropertyGet<Func<int>>(typeof(Safe), safe, "Code", true)!());

        const BindingFlags hidden = BindingFlags.Static | BindingFlags.NonPublic;
        Assert.Equal(5, ReflectionHelper.CreateDelegateToMethod<Func<int, int, int>>(typeof(Safe), "Add", hidden, true, null)!(2, 3));
        Assert.Equal(5, ((Func<int, int, int>)ReflectionHelper.CreateDelegateToMethod(typeof(Safe), "Add", hidden))(2, 3));
        Assert.Null(ReflectionHelper.CreateDelegateToMethod<Action>(typeof(Safe), "Add", hidden, false, null));
        Assert.Throws<ArgumentException>(() => ReflectionHelper.CreateDelegateToMethod<Action>(typeof(Safe), "Add", hidden, true, null));
        Assert.Throws<MissingMethodException>(() => ReflectionHelper.CreateDelegateToPropertySet<Action<int>>(typeof(Safe), safe, "Code", true));
    }

    private sealed class Ending(Action end) : IDisposable
    {
        public void Dispose() => end();
    }

    [Fact]
    public void A_composite_ends_its_items_once_and_in_order()
    {
        string ended = "";
        var composite = new CompositeDisposable([new Ending(() => ended += "a"), new Ending(() => ended += "b")]) { null };
        Assert.Equal(2, composite.Count);
        composite.Dispose();
        composite.Dispose();
        Assert.Equal("ab", ended);
        Assert.Equal("CompositeDisposable", Assert.Throws<ObjectDisposedException>(() => composite.Add(null)).ObjectName);

        var failing = new CompositeDisposable { new Ending(() => throw new TimeoutException()), new Ending(() => ended += "c") };
        Assert.Throws<TimeoutException>(failing.Dispose);
        Assert.Equal(2, failing.Count);

        var leaving = new CompositeDisposable();
        leaving.Add(new Ending(() => leaving.Remove(leaving.First())));
        leaving.Add(new Ending(() => ended += "d"));
        leaving.Dispose();
        Assert.Equal("abd", ended);
    }
}
