--[[message
A few old monsters end a duel in their own way. Let this one strike the last blow.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 1000, 0, 0)

-- you
Debug.AddCard(89631139, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Frostmane, Dragon of the High Tarn

Debug.ReloadFieldEnd()
Debug.ShowHint("A few old monsters end a duel in their own way. Let this one strike the last blow.")
aux.BeginPuzzle()

--[[
Solution:
Attack directly with Frostmane, Dragon of the High Tarn.
]]
-- > attack with Frostmane
