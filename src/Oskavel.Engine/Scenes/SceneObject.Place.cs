/*
 * Derives an object's world transform from its local position, rotation and scale. A setter that
 * changes one of these marks the object and its descendants as moved, and the matrix is rebuilt
 * only when ToWorld is next read. World setters convert through the parent and end in the local
 * setters. PlaceVersion rises when an object is marked, so several changes between two reads of
 * ToWorld can count as one.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Scenes;

public partial class SceneObject
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _toWorld = Matrix4x4.Identity;
    /// <summary>
    /// Starts true so that the first read of ToWorld computes the matrix even if nothing was set.
    /// </summary>
    private bool _hasMoved = true;

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (_localPosition == value)
                return;
            _localPosition = value;
            MarkMoved();
            LocalPositionSet();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value)
                return;
            _localRotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            MarkMoved();
        }
    }

    /// <summary>Degrees, turned about z, then x, then y.</summary>
    public Vector3 LocalEuler
    {
        get => _localRotation.ToEuler();
        set => LocalRotation = Rotations.Euler(value);
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent == null ? value : Parent.ToLocalPoint(value);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? _localRotation : Parent.Rotation * _localRotation;
        // Takes the parent's turn out of the value; normalizing keeps rounding from pulling the
        // length away from 1.
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    public Vector3 Euler
    {
        get => Rotation.ToEuler();
        set => Rotation = Rotations.Euler(value);
    }

    /// <summary>The product of all scales up to the top; exact as long as no parent is stretched askew.</summary>
    public Vector3 WorldScale => Parent == null ? _localScale : Parent.WorldScale * _localScale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Matrix4x4 ToWorld
    {
        get
        {
            if (!_hasMoved)
                return _toWorld;

            // Vectors meet the left matrix first, so the local transform comes before the
            // parent's. Reading the parent clears its mark as well, so an up-to-date object has
            // only up-to-date ancestors; MarkMoved relies on this.
            _toWorld = Parent == null ? ToParent : ToParent * Parent.ToWorld;
            _hasMoved = false;
            return _toWorld;
        }
    }

    internal Matrix4x4 ToParent
    {
        get
        {
            Matrix4x4 local = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
            // Set after the product, so the object's own scale and rotation don't affect its
            // offset from the parent.
            local.Translation = _localPosition;
            return local;
        }
    }

    /// <summary>Incremented whenever the world transform may have changed, so that caches of it can be validated.</summary>
    public int PlaceVersion { get; private set; }

    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, ToWorld);

    /// <summary>
    /// A matrix without an inverse, as under a zero scale, yields the origin; setting Position
    /// below such a parent therefore gives a zero LocalPosition.
    /// </summary>
    public Vector3 ToLocalPoint(Vector3 world) =>
        Matrix4x4.Invert(ToWorld, out Matrix4x4 toLocal) ? Vector3.Transform(world, toLocal) : Vector3.Zero;

    public void SetPlace(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    private Place WorldPlace() => new(Position, Rotation, WorldScale);

    private void SetWorldPlace(Place place)
    {
        SetPlace(place.Position, place.Rotation);
        Vector3 above = Parent?.WorldScale ?? Vector3.One;
        // Needs the new parent in place already: a world scale of 6 below a parent at 2 becomes a
        // local 3, and below a parent at 0 becomes 0.
        LocalScale = new Vector3(Divide(place.Scale.X, above.X), Divide(place.Scale.Y, above.Y), Divide(place.Scale.Z, above.Z));

        static float Divide(float scale, float by) => by == 0 ? 0 : scale / by;
    }

    // The descendants of a marked object are already marked, so the recursion stops there.
    private void MarkMoved()
    {
        // Version 0 means never marked. The flag is set from the start, so without this test the
        // first change would notify nobody.
        if (_hasMoved && PlaceVersion > 0)
            return;

        _hasMoved = true;
        PlaceVersion++;
        Moved();
        TellDrawing();
        foreach (SceneObject child in _children)
            child.MarkMoved();
    }

    /// <summary>Called when the world transform may have changed. Not called again until the transform has been read.</summary>
    protected virtual void Moved()
    {
    }

    /// <summary>Called after <see cref="LocalPosition"/> has been set.</summary>
    protected virtual void LocalPositionSet()
    {
    }
}
