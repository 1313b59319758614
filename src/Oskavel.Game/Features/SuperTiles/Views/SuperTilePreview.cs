using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Rooms;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>A live picture of a building in the interface. Its room is made when it is first seen, and draws only while it is seen.</summary>
public sealed class SuperTilePreview(TextureImage image) : Component
{
    private SuperTileConfig _blueprint = null!;
    private BiomeTypes _biome;
    private Action<AdvancedGallerySupertileRenderRoom> _setUp = null!;
    private AdvancedGallerySupertileRenderRoom? _room;
    private RenderTexture? _texture;

    /// <summary>Adds a square picture below the upper edge of a card.</summary>
    public static SuperTilePreview AddTo(UiNode card, float side, float below)
    {
        UiNode node = card.AddChild("Preview").At(Align.Top, new Vector2(side), new Vector2(0, -below));
        return node.Add(new SuperTilePreview(node.Add(new TextureImage { TakesHits = false })));
    }

    /// <param name="setUp">Chooses how the room shows the building.</param>
    public void Init(SuperTileConfig blueprint, BiomeTypes biome, Action<AdvancedGallerySupertileRenderRoom> setUp) =>
        (_blueprint, _biome, _setUp) = (blueprint, biome, setUp);

    /// <param name="texture">What the room draws into. Null shows a still picture instead.</param>
    public void Show(RenderTexture? texture)
    {
        _texture = texture;
        image.Texture = texture ?? SuperTilePictures.Of(_biome, _blueprint);
        UpdateRoom(IsOn);
    }

    /// <summary>Gives up the texture, for a picture that is scrolled out of view.</summary>
    public void Hide()
    {
        image.Texture = _texture = null;
        UpdateRoom(isSeen: false);
    }

    protected override void OnEnable() => UpdateRoom(isSeen: true);

    protected override void OnDisable() => UpdateRoom(isSeen: false);

    protected override void OnDestroy() => _room?.Object.Destroy();

    private void UpdateRoom(bool isSeen)
    {
        bool draws = isSeen && _texture != null;
        if (draws && _room == null)
        {
            _room = ConfigAssets.Get<AdvancedGalleryConfig>().SuperTileRenderRoomPrefab.Create();
            _room.Init(_blueprint, _biome);
            _room.SetVisible(true);
            _setUp(_room);
        }

        if (!_room.Alive())
            return;

        // The whole room is switched off: a building that turns unseen would make the board's shadows be drawn again.
        _room.SetRenderTexture(_texture);
        _room.Object.SetActive(draws);
    }
}
