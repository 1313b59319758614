using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using R3;

namespace Oskavel.Game.Board.Looks;

/// <summary>
/// Takes props off one instance of a cover. Covers share their meshes, so the instance shows a copy until all its props are
/// restored or it returns to the pool.
/// </summary>
public sealed class Clearing(MeshRenderer renderer, IReadOnlyList<StandingProp> props) : Component
{
    private readonly Mesh _whole = renderer.Mesh!;
    private readonly List<(object Owner, StandingProp Prop)> _hidden = [];
    private IDisposable? _subscription;

    /// <summary>Hides the props whose feet are in the owner's way.</summary>
    public void Clear(object owner, Func<Vector2, bool> isInTheWay)
    {
        _subscription ??= Get<Cover>()?.OnReturnToPoolAsObservable().Subscribe(this, static (_, clearing) => clearing.RestoreAll());
        _hidden.AddRange(props.Where(prop => isInTheWay(prop.Foot)).Select(prop => (owner, prop)));
        Show();
    }

    /// <summary>Shows the props that only this owner has hidden.</summary>
    public void Restore(object owner)
    {
        _hidden.RemoveAll(hidden => hidden.Owner == owner);
        Show();
    }

    private void RestoreAll()
    {
        _hidden.Clear();
        Show();
    }

    private void Show()
    {
        if (_hidden.Count == 0)
        {
            renderer.Mesh = _whole;
            return;
        }

        var isHidden = new bool[_whole.Positions.Length];
        foreach ((_, StandingProp prop) in _hidden)
            isHidden.AsSpan(prop.Vertices).Fill(true);
        renderer.Mesh = new Mesh(_whole.Name)
        {
            Positions = _whole.Positions,
            Normals = _whole.Normals,
            Colors = _whole.Colors,
            Uv = _whole.Uv,
            Uv2 = _whole.Uv2,
            // No triangle joins two props, so its corners all stay or all go.
            Indices = [.. _whole.Indices.Where(vertex => !isHidden[vertex])],
        };
    }
}
