/*
 * Shows an unlocked creature as a still picture with its name and ground. BuildPicture creates the
 * controls, and SetupImpl must follow it to fill them, rendering the creature once in a temporary
 * gallery room. Hide shrinks the picture to nothing, and the next SetupImpl restores its scale.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework.Unlocks;
using Oskavel.Game.Ui.Screens.Results;

namespace Oskavel.Game.Features.Creatures;

/// <summary>Presents a new creature on a piece of its ground, and says where it lives.</summary>
public sealed class LifeUnlockStateUI : BaseUnlockStateUI<LifeUnlock>
{
    private Image _picture = null!;
    private Label _descriptionText = null!;
    /// <summary>
    /// Created at the first setup and drawn over at each later one.
    /// </summary>
    private RenderTexture? _texture;

    public override Tween Hide() => _picture.Node.ScaleTo(0, 0.5f).Ease(Ease.InBack);

    protected override void BuildPicture(UiNode place)
    {
        UiNode stage = place.AddChild("Stage").AlongTop(208);
        stage.AddRays(300);
        // The star only holds the place until SetupImpl puts the rendered picture there.
        _picture = stage.AddIcon("star", 208);
        _descriptionText = AddDescription(place, height: 72);
    }

    protected override void SetupImpl(LifeUnlock unlock)
    {
        // The indexer throws for a kind without a rule. GetLevelUnlocks yields only kinds that
        // have one.
        NameText.Text = Localization.LocalizeCode(ConfigAssets.Get<LifeManagerConfig>().GetUnlockConfigs()[unlock.Kind.LifeId].LocalisationKey);
        string ground = Localization.LocalizeCode(ConfigAssets.Get<CoverTypesConfig>().GetNameKey(unlock.Biome, unlock.Kind.CoverType));
        _descriptionText.Text = Localization.LocalizeCode("creature_lives_on", ground);
        var gallery = ConfigAssets.Get<AdvancedGalleryConfig>();
        _texture ??= new RenderTexture(gallery.PreviewSize, gallery.PreviewSize, "New creature");
        AdvancedGalleryLifeRenderRoom room = gallery.LifeRenderRoom.Create();
        room.Init(unlock.Kind, unlock.Biome, small: true);
        // The texture must be set before the single render, and the room may go only after it,
        // since the picture needs just the texture.
        room.SetRenderTexture(_texture);
        room.Camera.RenderOnce();
        room.Object.Destroy();
        (_picture.Sprite, _picture.Node.LocalScale) = (new TextureSprite(_texture), Vector3.One);
    }
}
