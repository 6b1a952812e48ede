using Quellan.Pipes;

namespace Scenes;

/// <summary>Hoses without a puzzle around them.</summary>
public sealed class RopeScenes : SceneBook
{
    /// <summary>One hose is pulled about, by itself or by the mouse, with water and without.</summary>
    public IEnumerable<SceneStep> Rope()
    {
        Stage.Camera();
        Stage.Wall();
        var rope = Assets.Load<ElasticRopeController>("Scenes/Rope")!.Copy();
        var hand = rope.Owner.Add<Hand>();
        var flow = rope.Get<HoseFlowViewHandler>()!;
        flow.SetupOnCreate(rope);
        var mouth = rope.GetBelow<BaseConnector>()!;

        yield return Watch("it hangs", 0.5f);
        yield return Do("pull it to the right", () => hand.PullTo(6, 6));
        yield return Watch("it swings behind", 0.8f);
        yield return Do("down, to its full length", () => hand.PullTo(-1, 0));
        yield return Watch("it stretches", 0.8f);
        yield return Do("let water in", () => flow.FillPipe(mouth, BaseConnector.LiquidType.Water, 3));
        yield return Watch("it runs", 1.5f);
        yield return Do("up in a bow", () => hand.PullTo(5, 13));
        yield return Watch("still it runs", 2);
        yield return Do("close to the wall", () => hand.PullTo(-2.5f, 9.5f));
        yield return Watch("it folds", 1);
        yield return Do("shut the tap", () => flow.ReleasePipe(mouth, 2));
        yield return Watch("the last drops leave", 2.2f);
        yield return Do("let go", () => hand.PullTo(-4.5f, 5.5f));
        yield return Watch("it comes to rest", 2);
    }

    /// <summary>Seven hoses side by side, each with another liquid on its way.</summary>
    public IEnumerable<SceneStep> SevenHoses()
    {
        Assets.Load<GameManager>("Scenes/Table")!.Copy();
        var hoses = Enumerable.Range(0, 7).Select(static i => Pulled(new Vector3(-7, 18 - 5 * i, 0))).ToList();
        yield return Watch("they are pulled to the right", 0.6f);
        yield return Do("open all taps", () => ForAll(static (flow, hose, liquid) => flow.FillPipe(hose.FixedConnector!, liquid, 3)));
        yield return Watch("the fronts run", 5);
        yield return Do("shut them", () => ForAll(static (flow, hose, _) => flow.ReleasePipe(hose.FixedConnector!, 2)));
        yield return Watch("the last drops leave", 2.5f);

        static CorrugatedHose Pulled(Vector3 place)
        {
            var hose = Assets.Load<CorrugatedHose>("Prefabs/Hoses/Hose")!.Copy(place, Quaternion.Identity);
            var head = hose.GetBelow<HoseMovementHandler>()!;
            head.OnFingerTouch(head.Transform.Position.Flat);
            head.OnFingerDrag(place.Flat + new Vector2(11, -5));
            return hose;
        }

        void ForAll(Action<HoseFlowViewHandler, CorrugatedHose, BaseConnector.LiquidType> act)
        {
            for (int i = 0; i < hoses.Count; i++)
                act(hoses[i].Get<HoseFlowViewHandler>()!, hoses[i], BaseConnector.LiquidType.Water + i);
        }
    }

    /// <summary>Drags the head as the game does: a part of the way in each step.</summary>
    private sealed class Hand : Component
    {
        private const float Share = 0.22f;

        private FollowingNode node = null!;
        private Transform head = null!;
        private Vector2 target;

        public void PullTo(float x, float y) => target = new Vector2(x, y);

        protected override void Created()
        {
            node = GetBelow<FollowingNode>()!;
            head = node.Transform.Parent!;
            target = head.Position.Flat;
            node.Initialize(default, default, Transform.Position, 1);
            node.IsActive = true;
        }

        protected override void Step()
        {
            if (Pointer.IsHeld)
                target = Camera.Main!.ScreenToWorld(new Vector3(Pointer.Position, 0)).Flat;
            head.Position = Vector3.Lerp(head.Position, target.WithZ(head.Position.Z), Share);
            node.UpdatePosition();
        }
    }
}
