using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Levels;

/// <summary>Shows a biome that the player can build in from now on, with all that grows and stands there.</summary>
public sealed class BiomeUnlockPopup : PopupWithData<BiomeUnlockPopupArgs>
{
    private const float IconSize = 64;

    private readonly BiomesInfoConfig _biomesInfoConfig = ConfigAssets.Get<BiomesInfoConfig>();
    private readonly CoverTypesConfig _coverTypesConfig = ConfigAssets.Get<CoverTypesConfig>();
    private readonly List<SceneObject> _coverTypeIcons = [];
    private Label _biomeNameText = null!;
    private Image _biomeImage = null!;
    private UiNode _covers = null!;
    private Button _okButton = null!;
    private ChestManager? _chestManager;
    private Action? _granted;

    public BiomeUnlockPopup() => Prewarm = false;

    protected internal override Button? WayOut => _okButton;

    public override void SetData(BiomeUnlockPopupArgs data)
    {
        (_chestManager, _granted) = (data.ChestManager, data.Granted);
        _biomeNameText.Text = Localization.LocalizeCode(_biomesInfoConfig.GetNameKey(data.UnlockedBiome));
        _biomeImage.Sprite = _biomesInfoConfig.GetPreviewSprite(data.UnlockedBiome);
        foreach (CoverTypes cover in _coverTypesConfig.GetAvailableCovers())
        {
            Image icon = _covers.AddIcon("cover_hidden", IconSize);
            icon.Sprite = _coverTypesConfig.GetSprite(data.UnlockedBiome, cover);
            _coverTypeIcons.Add(icon.Object);
        }
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("biome_unlocked"), closes: false);
        _biomeImage = card.AddBiomeImage(new Vector2(520, 170));
        _biomeNameText = card.AddText("", Theme.Current.Heading);
        _covers = card.AddChild("Covers");
        _covers.Add(new GridLayout
        {
            Columns = 6,
            CellSize = new Vector2(IconSize),
            Spacing = new Vector2(16),
            Align = Align.Center,
        });
        _okButton = card.AddButton(Localization.LocalizeCode("ok"), Close);
    }

    /// <summary>The biome's chest is granted now. Its popup waits in the queue until this one has closed.</summary>
    protected override void OnOpenStart()
    {
        if (_chestManager?.IsChestExist(ChestPlacement.Biome) == true)
        {
            TaskUtils.AvoidUnobserved(_chestManager.OpenChest(ChestPlacement.Biome));
            AnalyticsManager.Instance.TrackChestOpen(ChestPlacement.Biome, ChestPurchaseSource.Free);
        }

        _granted?.Invoke();
        base.OnOpenStart();
    }

    protected override void OnCloseComplete()
    {
        foreach (SceneObject icon in _coverTypeIcons)
            icon.Destroy();
        _coverTypeIcons.Clear();
        base.OnCloseComplete();
    }
}
