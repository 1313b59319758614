/*
 * Shows a blueprint from its placing until its completion, with construction fencing and hexes
 * that react to the hand. The base view drives it through IsShownFor and Redraw, and Redraw
 * switches a particle effect over the whole area by the main state.
 */
using Oskavel.Engine.Effects;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>The building site: a placed blueprint inside its fence. It sparkles while the pending tile is its last.</summary>
public sealed class SuperTileSchemeView(SuperTile superTile) : SuperTileSchemeViewBase(superTile)
{
    /// <summary>Made on first use, when the blueprint no longer moves.</summary>
    private SceneObject SuccessRoot => field ??= AddSparkle();

    protected override bool IsShownFor(SuperTileModel model) => model.IsPlaced && !model.IsCompleted.Value;

    protected override SuperTileSchemeHexBase CreateHex(HexCoord local) => new SuperTileSchemeHex(SuperTile, local);

    protected override HexAreaOutlineBase CreateOutline() => new HexAreaConstructionOutline();

    protected override void Redraw(SuperTileModel model)
    {
        base.Redraw(model);
        // Reading the property builds the effect on the first redraw, whatever the state.
        // IsShownFor has let only a placed blueprint through by then, so the area and origin baked
        // into the effect are those of the placed one.
        SuccessRoot.SetActive(model.GetMainHexState() == SuperTileHexStates.Success);
    }

    private SceneObject AddSparkle()
    {
        SuperTileModel model = SuperTile.Model;
        SceneObject root = VisualRoot.AddChild("Success");
        // The root stands at the origin hex and the emission mesh is shifted back by that origin.
        // Without the shift the origin would count twice.
        root.Position = model.Origin.WorldPosition();
        // The rate grows with the area to keep the density even: 3 hexes emit at 42, 7 hexes at
        // 98.
        root.Add(new ParticleSystem(Surfaces.Particle)
        {
            Emission = new MeshEmission(MeshGenerator.GetHexesMesh(model.WorldArea, null, -model.Origin.Position(), isMappedToWorld: false)),
            Rate = 14 * model.WorldArea.Count,
            LifeTime = (0.9f, 1.6f),
            Speed = (0.5f, 1f),
            Size = (0.08f, 0.17f),
            SizeOverLife = Curve.Straight((0, 0), (0.3f, 1), (1, 0)),
            Colors = [BlueprintLooks.Amber, Color.Parse("FFF3CF")],
        });
        return root;
    }
}
