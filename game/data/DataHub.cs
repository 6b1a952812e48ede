namespace Quellan.Data;

/// <summary>
/// All settings of the game. Each is loaded when somebody first asks for it, and is the same object for the rest of the run.
/// The content check makes sure that none is missing.
/// </summary>
public sealed class DataHub
{
    private static DataHub? instance;

    private CameraData? camera;
    private SandLevelsData? sandLevels;
    private ShopData? shop;
    private GuiData? gui;
    private ChestsData? chests;
    private MetaShopData? metaShop;
    private RouletteData? roulette;
    private PowerMeterData? powerMeter;
    private HoseData? hose;
    private PipesData? pipes;
    private LiquidData? liquids;
    private ConnectorsData? connectors;
    private CharactersData? characters;
    private PetsData? pets;
    private LevelsData? levels;
    private LevelSegmentsData? segments;
    private ThemesData? themes;
    private DungeonData? dungeon;
    private DestroyableObjectData? destroyableObject;
    private CustomBuilderData? builder;

    static DataHub() => Runtime.AlsoReset(static () => instance = null);

    public static DataHub Instance => instance ??= new DataHub();

    public CameraData Camera => Load(ref camera, "Data/Camera/Data_Camera");

    public SandLevelsData SandLevelsData => Load(ref sandLevels, "Data/Levels/Data_Sand_Levels");

    public ShopData Shop => Load(ref shop, "Data/Shop/Data_Shop");

    public GuiData Gui => Load(ref gui, "Data/Gui/Data_Gui");

    public ChestsData Chests => Load(ref chests, "Data/Chests/Data_Chests");

    public MetaShopData MetaShop => Load(ref metaShop, "Data/MetaShop/Data_MetaShop");

    public RouletteData Roulette => Load(ref roulette, "Data/Roulette/Data_Roulette");

    public PowerMeterData PowerMeter => Load(ref powerMeter, "Data/PowerMeter/Data_PowerMeter");

    public HoseData HoseData => Load(ref hose, "Data/Hose/Data_Hose");

    public PipesData PipesData => Load(ref pipes, "Data/Pipes/Data_Pipes");

    public LiquidData LiquidData => Load(ref liquids, "Data/Pipes/Data_Liquids");

    public ConnectorsData Connectors => Load(ref connectors, "Data/Connectors/Data_Connectors");

    public CharactersData Characters => Load(ref characters, "Data/Characters/Data_Characters");

    public PetsData Pets => Load(ref pets, "Data/Pets/Data_Pets");

    public LevelsData Levels => Load(ref levels, "Data/Levels/Data_Levels");

    public LevelSegmentsData Segments => Load(ref segments, "Data/LevelSegments/Data_LevelSegments");

    public ThemesData ThemesData => Load(ref themes, "Data/Themes/Data_Themes");

    public DungeonData DungeonData => Load(ref dungeon, "Data/Dungeon/Data_Dungeon");

    public DestroyableObjectData DestroyableObject => Load(ref destroyableObject, "Data/DestroyableObject/Data_DestroyableObject");

    public CustomBuilderData Builder => Load(ref builder, "Data/Builder/Data_Builder");

    private static T Load<T>(ref T? kept, string path)
        where T : Asset
    {
        if (!kept.Exists())
            kept = Assets.Load<T>(path)
                ?? throw (Assets.FindFault(path, typeof(T)) is { } fault
                    ? new MissingSettings($"The game cannot do without its {typeof(T).Name}. {fault}")
                    : new SecondFault($"The game cannot do without its {typeof(T).Name}, and content/{path}.yaml has a mistake: see above."));
        return kept;
    }
}

/// <summary>The content check tells it once, and not for all who ask.</summary>
internal sealed class MissingSettings(string text) : SecondFault(text);
