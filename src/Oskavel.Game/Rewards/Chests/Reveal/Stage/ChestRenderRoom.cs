using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Rewards.Gallery.Rooms;

namespace Oskavel.Game.Rewards.Chests.Reveal.Stage;

/// <summary>Draws the chest on its turntable, with room above it for a leap, before a clear background.</summary>
public sealed class ChestRenderRoom(SceneObject root) : AdvancedGalleryBaseRenderRoom(root)
{
    private const int TextureSide = 768;

    public static readonly ITemplate<ChestRenderRoom> Template =
        new Template<ChestRenderRoom>("Room of a chest", static root => root.Add(new ChestRenderRoom(root)));

    public void Init()
    {
        Enter(BiomeTypes.Standard);

        // The board's sun would leave the front in the shade.
        Object.GetInChildren<Light>()!.Object.LocalEuler = new Vector3(34, 28, 0);
        RotationRoot.LocalEuler = new Vector3(0, 16, 0);
        Camera.Object.LocalEuler = new Vector3(20, 0, 0);
        Camera.Object.LocalPosition = new Vector3(0, 0.72f, 0) - Camera.Object.Forward * 6.6f;
        SetRenderTexture(new RenderTexture(TextureSide, TextureSide, "Chest"));
        SetVisible(true);
    }
}
