/*
 * Marks an actor's starting place and shows a pennant while the actor is outside the marker's
 * sphere. Template builds the object with its volume and pennant. Init, to be called once and with
 * both objects in position, sets the first state from their distance. From then on the volume's
 * events drive Grow.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Features.NavMeshQuests.Views;

/// <summary>An actor's home. Its pennant stands there while the actor is away.</summary>
public sealed class NavMeshQuestStartPointMarker : Component
{
    public static readonly ITemplate<NavMeshQuestStartPointMarker> Template = new Template<NavMeshQuestStartPointMarker>(
        "Start point",
        static root => root.Add(new NavMeshQuestStartPointMarker
        {
            Volume = root.Add<SphereVolume>(static volume => volume.Radius = 0.5f),
            Pennant = root.AddChild("Pennant"),
        }));

    private NavMeshQuestActor _connectedActor = null!;
    private Tween? _growing;

    public required SphereVolume Volume { get; init; }
    public required SceneObject Pennant { get; init; }

    public void Init(BiomeTypes biomeType, NavMeshQuestActor actor)
    {
        // Set first, because both setup methods read it.
        _connectedActor = actor;
        SetupVisibility();
        SetupBackground(biomeType);
        Volume.Entered += collider => Grow(collider, isAway: false);
        Volume.Left += collider => Grow(collider, isAway: true);
    }

    /// <summary>
    /// With the template's radius of 0.5, an actor at 0.3 hides the pennant and one at 0.5 or more
    /// shows it, without a tween.
    /// </summary>
    private void SetupVisibility() => Pennant.SetActive(Vector3.Distance(_connectedActor.Object.Position, Object.Position) >= Volume.Radius);

    private void SetupBackground(BiomeTypes biomeType)
    {
        if (BiomeArt.Of(biomeType) is not { } art)
            return;

        art.Journeys.AddHome(Object, _connectedActor.CoverType);
        art.Journeys.AddPennant(Pennant, _connectedActor.CoverType);
    }

    private void Grow(Collider visitor, bool isAway)
    {
        const float Tiny = 0.05f;
        // Other colliders that cross the sphere change nothing.
        if (visitor.Object != _connectedActor.Object)
            return;

        // A shrink left running would end by hiding a pennant that has just been raised again.
        _growing?.Kill();
        if (isAway)
        {
            Pennant.SetActive(true);
            Pennant.LocalScale = new Vector3(Tiny);
            _growing = Pennant.ScaleTo(1, 0.4f).Ease(Ease.OutBack);
        }
        else
        {
            // Hidden only on completion, so that the shrinking can be seen.
            _growing = Pennant.ScaleTo(Tiny, 0.2f).OnComplete(() => Pennant.SetActive(false));
        }
    }
}
