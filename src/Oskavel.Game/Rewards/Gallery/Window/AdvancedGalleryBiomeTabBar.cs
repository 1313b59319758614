using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Game.Board.Biomes;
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

    private const float Spacing = 8;
    private const float LeastWidth = 190;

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

    /// <summary>Makes one column, whose buttons get lower so that all fit into the height.</summary>
    public void ArrangeAsColumn(int biomes, float height)
    {
        Vector2 size = AdvancedGalleryBiomeButton.Size;
        Arrange(1, size with { Y = Math.Clamp((height + Spacing) / biomes - Spacing, AdvancedGalleryBiomeButton.LeastHeight, size.Y) });
    }

    /// <summary>Makes as many rows as the buttons need in the width. Returns the height of them all.</summary>
    public float ArrangeAsRows(int biomes, float width)
    {
        int columns = Math.Max(1, (int)((width + Spacing) / (LeastWidth + Spacing)));
        int rows = (biomes + columns - 1) / columns;
        columns = (biomes + rows - 1) / rows;
        float height = rows == 1 ? AdvancedGalleryBiomeButton.Size.Y : AdvancedGalleryBiomeButton.LeastHeight + 6;
        Arrange(columns, new Vector2((width + Spacing) / columns - Spacing, height));
        return rows * (height + Spacing) - Spacing;
    }

    protected override void Build(UiNode root)
    {
        UiNode window = root.AddChild("Biomes").Fill(new Insets(-Bleed));
        window.Add<Image>(catcher => catcher.Alpha = 0);
        window.Add<Mask>();
        UiNode content = window.AddChild("Content").At(Align.TopLeft, Vector2.Zero);
        _grid = content.Add(new GridLayout { CellSize = AdvancedGalleryBiomeButton.Size, Spacing = new Vector2(Spacing), Padding = new Insets(Bleed) });
        content.Add<ContentFitter>();
        _list = window.Add(new ScrollView { Content = content, IsVertical = true, IsHorizontal = false });
    }

    private void AddButtons(AdvancedGalleryManager manager)
    {
        foreach ((BiomeTypes biome, int level) in manager.AllBiomes.Select(biome => (biome, Level: GetBiomeUnlockLevel(biome))).OrderBy(entry => entry.Level))
        {
            AdvancedGalleryBiomeButton button = new UITemplate<AdvancedGalleryBiomeButton>().Create(_list.Content);
            button.Init(manager, biome, _buttons.Count, level);
            _buttons.Add(button);
        }
    }

    private void Arrange(int columns, Vector2 cell)
    {
        (_grid.Columns, _grid.CellSize) = (columns, cell);
        _list.Content!.AnchoredPosition = Vector2.Zero;
    }

    private void ScrollTo(BiomeTypes biome)
    {
        _list.Content!.LayOut();
        float fraction = Math.Max(0, _buttons.FindIndex(button => button.Biome == biome)) / Math.Max(1f, _buttons.Count - 1);
        _list.Content.AnchoredPosition = new Vector2(0, fraction * Math.Max(0, _list.Content.Size.Y - _list.Node.Size.Y));
    }
}
