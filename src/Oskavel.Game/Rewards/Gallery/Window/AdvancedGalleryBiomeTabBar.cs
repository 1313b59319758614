using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Window;

/// <summary>One button for each biome, in the order in which the player reaches them. It scrolls when they don't all fit.</summary>
public sealed class AdvancedGalleryBiomeTabBar : UIElementBase
{
    private const int LevelsSearched = 1000;

    /// <summary>Around the buttons, for their shadows and dots.</summary>
    private const float Bleed = 10;

    private readonly List<AdvancedGalleryBiomeButton> _buttons = [];
    private ScrollView _list = null!;
    private GridLayout _grid = null!;

    /// <summary>The id of the first main level in the biome; 0 for a biome that is not on the map.</summary>
    public static int GetBiomeUnlockLevel(BiomeTypes biome)
    {
        LevelsManagerConfig levels = Runtime.Current.World.Require<LevelsManager>().Config;
        return Enumerable.Range(0, LevelsSearched).FirstOrDefault(level => levels.GetLevelBiomeType(LevelTypes.Main, level) == biome);
    }

    /// <summary>It follows the gallery until the result is disposed.</summary>
    public IDisposable Init(AdvancedGalleryManager manager)
    {
        if (_buttons.Count == 0)
            AddButtons(manager);

        return Disposable.Combine(
            manager.OnProgressOrViewChangedAsObservable().Subscribe(_ => _buttons.ForEach(button => button.Refresh())),
            manager.Model.SelectedBiome.Subscribe(ScrollTo));
    }

    public void Arrange(bool isColumn)
    {
        (_list.IsVertical, _list.IsHorizontal) = (isColumn, !isColumn);
        _grid.Columns = isColumn ? 1 : Math.Max(1, _buttons.Count);
        _list.Content!.AnchoredPosition = Vector2.Zero;
    }

    protected override void Build(UiNode root)
    {
        UiNode window = root.AddChild("Biomes").Fill(new Insets(-Bleed));
        window.Add<Image>(catcher => catcher.Alpha = 0);
        window.Add<Mask>();
        UiNode content = window.AddChild("Content").At(Align.TopLeft, Vector2.Zero);
        _grid = content.Add(new GridLayout { CellSize = AdvancedGalleryBiomeButton.Size, Spacing = new Vector2(10), Padding = new Insets(Bleed) });
        content.Add<ContentFitter>();
        _list = window.Add(new ScrollView { Content = content });
    }

    private void AddButtons(AdvancedGalleryManager manager)
    {
        foreach ((BiomeTypes biome, int level) in manager.AllBiomes.Select(biome => (biome, Level: GetBiomeUnlockLevel(biome))).OrderBy(entry => entry.Level))
        {
            AdvancedGalleryBiomeButton button = new UITemplate<AdvancedGalleryBiomeButton>().Create(_list.Content);
            button.Init(manager, biome, _buttons.Count, level);
            _buttons.Add(button);
        }

        Arrange(_list.IsVertical);
    }

    private void ScrollTo(BiomeTypes biome)
    {
        _list.Content!.LayOut();
        float fraction = Math.Max(0, _buttons.FindIndex(button => button.Biome == biome)) / Math.Max(1f, _buttons.Count - 1);
        Vector2 hidden = Vector2.Max(Vector2.Zero, _list.Content.Size - _list.Node.Size);
        _list.Content.AnchoredPosition = fraction * (_list.IsVertical ? new Vector2(0, hidden.Y) : new Vector2(-hidden.X, 0));
    }
}
