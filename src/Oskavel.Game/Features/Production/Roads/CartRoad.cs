/*
 * Builds the default road object: a line for the dirt and a child with the cart's mesh, both
 * styled from the biome's art. RoadsManagerConfig offers the template, and RoadsManager creates
 * roads from it. The biome is read while Build runs and isn't followed afterwards.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Features.Ambience.Decor;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Features.Production.Roads;

/// <summary>A dirt road with a cart on it, in the look of the running level's biome.</summary>
internal static class CartRoad
{
    public static readonly ITemplate<Road> Template = new Template<Road>("Road", Build);

    private static Road Build(SceneObject root)
    {
        // Standard stands in twice: for the biome when there is no manager or session, and for the
        // art when the biome has none.
        BiomeArt art = BiomeArt.Of(Runtime.Current.World.Find<GameManager>()?.Session.Value?.Biome.Value ?? BiomeTypes.Standard)
                       ?? BiomeArt.Of(BiomeTypes.Standard)!;
        // Lies 15% of the way from the street colour to the earth colour: channels of 0.4 and 0.6
        // give 0.43.
        var dirt = new Material("Road") { Color = Color.Lerp(art.Palette.Street, art.Palette.Earth, 0.15f) };
        SceneObject cart = root.AddChild("Cart");
        cart.AddMesh(art.Cart.Value, Surfaces.Solid);
        return root.Add(new Road
        {
            LineRenderer = root.AddChild("Line").Add(new LineRenderer { Material = dirt, Width = 0.19f }),
            Car = cart.Add(new RoadCar { Speed = 0.32f, TurnSpeed = 5, PauseDuration = 0 }),
        });
    }
}
