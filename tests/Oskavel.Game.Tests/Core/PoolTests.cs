using System.Numerics;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core.Pools;
using R3;

namespace Oskavel.Game.Tests.Core;

public sealed class PoolTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly SceneObject _board;
    private readonly Template<Leaf> _leaf = new("Leaf", root => root.Add<Leaf>());

    public PoolTests() => _board = _game.Runtime.World.Scene.Add("board");

    public void Dispose() => _game.Dispose();

    private sealed class Leaf : PoolableObject
    {
        public readonly List<string> Heard = [];

        private void Say(string hook) => Heard.Add($"{hook}{(Object.IsActive ? "" : " off")}{(InPool.Value ? " in" : "")}");

        protected override void OnReturnToPool() => Say("asks");

        public override void OnBeforeRentFromPool()
        {
            Say("before rent");
            base.OnBeforeRentFromPool();
        }

        public override void OnAfterRentFromPool()
        {
            base.OnAfterRentFromPool();
            Say("rented");
        }

        public override void OnBeforeReturnToPool() => Say("before return");
        public override void OnAfterReturnToPool() => Say("returned");
    }

    [Fact]
    public void What_came_back_first_is_rented_first_and_lies_at_its_new_parents_origin()
    {
        _board.Position = new Vector3(5, 0, 0);
        Leaf a = Pool.Instance.CreateObject(_leaf, _board)!;
        Leaf b = Pool.Instance.CreateObject(_leaf, _board, new Vector3(1, 2, 3), new Vector3(0, 90, 0))!;
        a.Object.Position.ShouldBe(new Vector3(5, 0, 0));
        Vector3.Distance(b.Object.Position, new Vector3(1, 2, 3)).ShouldBeLessThan(1e-5f);
        b.Object.LocalEuler.Y.ShouldBe(90, 0.01);

        b.ReturnToPool();
        a.ReturnToPool();
        SceneObject holder = Pool.Instance.Object.Child("Objects")!.Child("Leaf")!;
        holder.Children.ShouldBe([b.Object, a.Object]);
        b.InPool.Value.ShouldBeTrue();

        Pool.Instance.CreateObject(_leaf, _board).ShouldBe(b);
        b.Object.LocalPosition.ShouldBe(Vector3.Zero);
        b.Object.LocalRotation.ShouldBe(Quaternion.Identity);
        b.InPool.Value.ShouldBeFalse();
        b.Heard.ShouldBe([
            "before rent", "rented", "asks", "before return in", "returned off in", "before rent off in", "rented",
        ]);
    }

    [Fact]
    public void A_second_return_does_nothing_and_the_dead_are_never_rented()
    {
        Leaf a = Pool.Instance.CreateObject(_leaf, _board)!;
        Leaf b = Pool.Instance.CreateObject(_leaf, _board)!;
        a.ReturnToPool();
        a.ReturnToPool();
        b.ReturnToPool();
        a.Object.Destroy();
        Pool.Instance.CreateObject(_leaf, _board).ShouldBe(b);
        Leaf c = Pool.Instance.CreateObject(_leaf, _board)!;
        c.ShouldNotBe(a);

        c.Object.Destroy();
        c.ReturnToPool();
        Pool.Instance.CreateObject(_leaf, _board).ShouldNotBe(c);
    }

    [Fact]
    public void Panels_keep_their_own_idle_objects_and_the_next_one_takes_over_from_one_that_has_gone()
    {
        SceneObject panel = _board.AddChild("panel");
        Leaf idle = Pool.Instance.CreateUIObject(_leaf, panel);
        Leaf outside = Pool.Instance.CreateUIObject(_leaf, _board);
        outside.Object.Parent.ShouldBe(_board);
        idle.ReturnToPool();
        idle.Object.Parent.ShouldBe(panel);

        panel.Destroy();
        outside.ReturnToPool();
        outside.Alive().ShouldBeFalse();
        SceneObject next = _board.AddChild("next panel");
        Leaf fresh = Pool.Instance.CreateUIObject(_leaf, next);
        fresh.Alive().ShouldBeTrue();
        fresh.Object.Parent.ShouldBe(next);
        fresh.Object.IsActive.ShouldBeTrue();
    }

    [Fact]
    public void Without_a_template_there_is_nothing_to_rent()
    {
        Pool.Instance.CreateObject<Leaf>(null, _board).ShouldBeNull();
        _game.TakeErrors().ShouldHaveSingleItem().ShouldBe("Can't create object from pool!!");
    }

    [Fact]
    public void An_effect_plays_when_rented_and_returns_itself_once()
    {
        var smoke = new Template<PoolableFx>("Smoke", root =>
        {
            root.AddChild("particles").Add(new ParticleSystem(new Material("particle")));
            return root.Add<PoolableFx>();
        });
        int returns = 0;
        PoolableFx fx = Pool.Instance.CreateObject(smoke, _board)!;
        fx.OnReturnToPoolAsObservable().Subscribe(_ => returns++);
        fx.ParticleSystems.ShouldHaveSingleItem().IsEmitting.ShouldBeTrue();
        _game.Play(2.9f);
        returns.ShouldBe(0);
        _game.Play(0.2f);
        returns.ShouldBe(1);

        Pool.Instance.CreateObject(smoke, _board).ShouldBe(fx);
        fx.ReturnToPool();
        _game.Play(4);
        returns.ShouldBe(2);
    }
}
