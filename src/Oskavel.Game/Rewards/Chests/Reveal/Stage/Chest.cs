/*
 * Plays a chest's life as clips of an animation graph and reports back through two callbacks. Show
 * starts one of two arrivals, which end with the lid open and call processOpen; Open then plays a
 * short jolt, and Hide shuts the lid, shrinks the chest away and calls processHide. The clips
 * carry named calls that the Animator raises as Called, and OnCalled turns these into sounds,
 * callbacks and a speed reset. The chest is pooled, so its callbacks and animator are cleared
 * before it goes back.
 */
using System.Numerics;
using Oskavel.Engine.Animation;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Chests;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using static Oskavel.Game.Art.Chests.ChestModel;

namespace Oskavel.Game.Rewards.Chests.Reveal.Stage;

/// <summary>A chest that arrives, shakes, bursts open, jolts for each card, and leaves.</summary>
public sealed class Chest : PoolableObject
{
    /// <summary>
    /// Names that the clips raise and OnCalled switches on. OpenFinished belongs to the end of an
    /// arrival, not to the Open clip, which raises nothing.
    /// </summary>
    private const string Landed = "Landed", Shut = "Shut", OpenFinished = "OnOpenFinished", HideFinished = "OnHideFinished";
    /// <summary>
    /// Times are seconds within a clip, angles are degrees. At the hurried speed a whole arrival of
    /// 2.15 s would last about 0.54 s.
    /// </summary>
    private const float LandsAt = 0.95f, ShutsAt = 0.45f, OpenAngle = 108, HurriedSpeed = 4;

    private static readonly AnimationGraph Motions = MakeMotions();

    private readonly Animator _animator;
    private Action? _openFinished, _hideFinished;

    private Chest(SceneObject root, ChestRecipe recipe)
    {
        ChestModel.AddTo(root, recipe);
        _animator = root.Add(new Animator(Motions));
        _animator.Called += OnCalled;
    }

    public static ITemplate<Chest> TemplateOf(ChestRecipe recipe) => new Template<Chest>("Chest", root => root.Add(new Chest(root, recipe)));

    /// <param name="processOpen">Called when the lid has flown open.</param>
    public void Show(Action processOpen, ChestPlacement placement)
    {
        _openFinished = processOpen;
        // A Hurry during the last leaving may have left the speed at 4, for OnCalled restores it
        // only after an arrival.
        _animator.Speed = 1;
        _animator.SetTrigger(placement == ChestPlacement.Level ? "ShowByLevel" : "Show");
    }

    /// <summary>Speeds up its arrival or its leaving.</summary>
    public void Hurry() => _animator.Speed = HurriedSpeed;

    public void Open() => _animator.SetTrigger("Open");

    /// <param name="processHide">Called when the chest is gone.</param>
    public void Hide(Action processHide)
    {
        _hideFinished = processHide;
        // Drops a jolt that was asked for but has not begun, so that it can't compete with the
        // leaving.
        _animator.ResetTrigger("Open");
        _animator.SetTrigger("Hide");
    }

    public override void OnBeforeReturnToPool()
    {
        base.OnBeforeReturnToPool();
        // A reused chest must not call, or keep alive, the owner it had before.
        _openFinished = _hideFinished = null;
        _animator.Reset();
    }

    private static AnimationGraph MakeMotions()
    {
        Clip away = new Clip("Away", 1).Scale(Body, Curve.Straight((0, 0))).Scale(Shadow, Curve.Straight((0, 0)));
        Curve grow = Curve.Smooth((0, 0), (0.45f, 0.8f), (LandsAt, 1));
        Clip show = Arrival("Show", grow)
            .Move(Body, Vector3.UnitY, Curve.Straight((0, 0.3f), (0.25f, 0.68f), (0.45f, 0.82f), (0.62f, 0.8f), (0.78f, 0.56f), (LandsAt, 0)))
            .Turn(Body, Vector3.UnitY, Curve.Smooth((0, -400), (0.5f, -70), (LandsAt, 0)));
        Clip showByLevel = Arrival("ShowByLevel", grow)
            .Move(Body, Vector3.UnitZ, Curve.Straight((0, 1.6f), (LandsAt, 0)))
            .Move(Body, Vector3.UnitY, Curve.Smooth((0, 0), (0.2f, 0.35f), (0.42f, 0), (0.7f, 0.6f), (LandsAt, 0)));
        Clip rest = new Clip("Rest", 2.4f, loops: true)
            .Turn(Lid, Vector3.UnitX, Curve.Smooth((0, OpenAngle), (1.2f, OpenAngle - 5), (2.4f, OpenAngle)));
        Clip open = new Clip("Open", 0.5f)
            .Turn(Lid, Vector3.UnitX, Curve.Smooth((0, OpenAngle), (0.15f, OpenAngle + 18), (0.5f, OpenAngle)))
            .Scale(Body, Curve.Smooth((0, 1), (0.08f, 0.84f), (0.24f, 1.12f), (0.5f, 1)), Vector3.UnitY);
        // Holds full size until the lid is shut at 0.45 s, swells to 1.1, then vanishes by 0.8 s,
        // the end of the clip.
        Curve shrink = Curve.Smooth((0, 1), (ShutsAt, 1), (0.55f, 1.1f), (0.8f, 0));
        Clip hide = new Clip("Hide", 0.8f)
            .Turn(Lid, Vector3.UnitX, Curve.Straight((0, OpenAngle), (0.18f, OpenAngle + 8), (0.32f, 80), (ShutsAt, 0)))
            .Scale(Body, shrink).Scale(Shadow, shrink)
            .Call(ShutsAt, Shut).CallAtEnd(HideFinished);

        var graph = new AnimationGraph().State(away.Name, away).State(rest.Name, rest);
        // The clip's name is state and trigger at once, and the null source ties the way to no
        // single state. The strings given to SetTrigger must therefore equal the clip names.
        foreach (Clip clip in (Clip[])[show, showByLevel, open, hide])
            graph.State(clip.Name, clip).Way(null, clip.Name, trigger: clip.Name);
        // Hide has no way back to Rest, so a chest that has left stays at scale zero.
        return graph.Way(show.Name, rest.Name).Way(showByLevel.Name, rest.Name).Way(open.Name, rest.Name);
    }

    /// <summary>What both arrivals share: the chest lands, shakes harder and harder, and bursts open.</summary>
    private static Clip Arrival(string name, Curve grow) => new Clip(name, 2.15f)
        .Scale(Body, grow).Scale(Shadow, grow)
        .Scale(Body, Curve.Straight((LandsAt, 1), (1.02f, 0.76f), (1.12f, 1.08f), (1.2f, 1)), Vector3.UnitY)
        .Scale(Body, Curve.Straight((1.72f, 1), (1.86f, 0.82f), (1.96f, 1.14f), (2.15f, 1)), Vector3.UnitY)
        .Turn(Body, Vector3.UnitZ, Curve.Smooth((1.2f, 0), (1.28f, 3), (1.37f, -4), (1.46f, 6), (1.55f, -7), (1.64f, 9), (1.73f, -9), (1.84f, 0)))
        .Turn(Lid, Vector3.UnitX, Curve.Straight((1.4f, 0), (1.46f, 7), (1.55f, 0), (1.64f, 13), (1.76f, 0)))
        .Turn(Lid, Vector3.UnitX, Curve.Straight((1.86f, 0), (2.02f, OpenAngle + 16), (2.15f, OpenAngle)))
        .Call(LandsAt, Landed).CallAtEnd(OpenFinished);

    private void OnCalled(string name)
    {
        switch (name)
        {
            case Landed:
                SoundManager.Instance.PlaySound(SoundPlacements.CHEST_DROP);
                break;
            case Shut:
                SoundManager.Instance.PlaySound(SoundPlacements.CHEST_HIDE);
                break;
            case OpenFinished:
                // Ends a hurried arrival. It comes before the callback, so a speed set in there
                // would last.
                _animator.Speed = 1;
                _openFinished?.Invoke();
                break;
            case HideFinished:
                _hideFinished?.Invoke();
                break;
        }
    }
}
