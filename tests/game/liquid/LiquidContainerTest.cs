using Kvor.Services;
using Modules.Sound;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game.Liquids;

/// <summary>What a segment's loose liquid sounds and looks like as a whole.</summary>
public sealed class LiquidContainerTest : LiquidTest
{
    private readonly List<AudioSource> sounds = [];

    private LiquidContainer Container => Segment.LiquidContainer.Get<LiquidContainer>()!;

    [Fact]
    public void The_liquid_of_which_there_is_most_is_heard_while_it_moves()
    {
        var manager = Assets.Load<SoundManager>("Prefabs/Sound/SoundManager")!.Copy();
        // Of two that are equally many, the one that was first to be.
        foreach (var liquid in (LiquidType[])[LiquidType.Water, LiquidType.Acid, LiquidType.Acid, LiquidType.Water])
            Drop(Source(default, liquid));
        Container.MuteSound = true;
        Frames(3, 0.11);
        Assert.Empty(Heard());

        Container.MuteSound = false;
        Frames(3, 0.11);
        Assert.Equal([manager.Catalogue["acid_liquid"].LoadReferencedClip()], Heard());

        foreach (var drop in Drops)
            drop.Get<FlatBody>()!.IsKinematic = true;
        Frames(3, 0.11);
        Assert.Empty(Heard());

        foreach (var drop in Drops)
            drop.Get<FlatBody>()!.IsKinematic = false;
        Frames(3, 0.11);
        Assert.Single(Heard());
        Segment.Owner.DestroyNow();
        Frame();
        Assert.Empty(Heard());
    }

    [Fact]
    public void It_glitters_where_the_drops_are_that_were_there_first()
    {
        Drop(Source(new Vector3(3, 4, 0)));
        Frame();
        Drop(Source(new Vector3(-9, 0, 0)));
        var glint = Container.GetBelow<ParticleEffect>()!;
        Time.Scale = 0;
        Frames(4, 0.11);
        Assert.Equal(4, glint.Count);
        Assert.InRange(glint.Transform.Position.X, 2.9f, 3.1f);
        // The drop and its trail.
        Assert.Equal(2, Container.ParticlesTransforms.Count);
    }

    [Fact]
    public void Its_camera_sees_drops_where_the_scene_is_seen()
    {
        var eye = Assets.Load<CameraLiquidRender>("Prefabs/Liquid/LiquidCamera")!.Copy(Camera.Transform).Get<Camera>()!;
        Assert.Equal(0, eye.LayerMask & Camera.LayerMask);
        Camera.OrthographicSize = 11;
        Frame();
        Assert.Equal((11, Camera.PixelSize), (eye.OrthographicSize, eye.PixelSize));
        Assert.True(eye.GetBelow<MeshRenderer>()!.Owner.IsActive);
    }

    [Fact]
    public void The_theme_of_a_segment_shines_through_its_liquid()
    {
        var eye = Assets.Load<CameraLiquidRender>("Prefabs/Liquid/LiquidCamera")!.Copy(Camera.Transform).Get<Camera>()!;
        var levels = ServicesHub.Instance.LevelService;
        levels.Initialize();
        levels.StartLevel();
        var theme = DataHub.Instance.ThemesData.GetThemeInfoByType(levels.ActiveLevel!.GetCurrentLevelThemeType())!.liquidBackColor;
        Assert.Equal(new Color(theme.R * 2, theme.G * 2, theme.B * 2, 0), eye.BackColor);
    }

    private List<AudioClip?> Heard()
    {
        World.All(sounds);
        return [.. sounds.Where(static sound => sound.IsPlaying).Select(static sound => sound.Clip)];
    }
}
