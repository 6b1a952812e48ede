namespace Kvor.Services;

/// <summary>Effects that play once. Their names are part of the templates' paths.</summary>
public enum VFXEffectType
{
    None = 0,
    ConnectorStar = 1,
    Emotion_Acid = 2,
    Emotion_Fire = 3,
    Emotion_Smile = 4,
    Emotion_Heart = 5,
    Finish_Flame_Car = 6,
    Finish_Flame_BBQ = 7,
    Finish_Acid_BBQ = 8,
    Finish_Foam_BBQ = 9,
    Finish_Water_BBQ = 10,
    Finish_Waste_BBQ = 11,
    Finish_Smoke_Kitchen = 12,
    Finish_Flame_Kitchen = 13,
    Finish_Gasoline_Car = 14,
    Finish_Gasoline_Car_Flipped = 15,
    Lightning_Tesla = 16,
    Finish_Flame_TeslaConverter = 17,
    SkinChange_00 = 18,
    Pin_Release = 19,
    Pin_Stack = 20,
    Valve_Connection = 21,
    Connector_Preview_Connection = 22,
    Ui_Hammers = 23,
    Finish_Gasoline_Car_Cadillac = 24,
    Finish_Gasoline_Car_Cadillac_Flipped = 25,
    Finish_Flame_Car_Cadillac = 26,
}
