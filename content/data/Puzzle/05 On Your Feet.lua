--[[message
Only monsters in Attack Position can attack. In your Main Phase you may change each monster's position once, unless it came this turn; turning a face-down one up is a Flip Summon.
Get both monsters up before the battle.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 3500, 0, 0)

-- you
Debug.AddCard(201080, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_DEFENSE) -- Rookery Duelist
Debug.AddCard(201000, 0, 0, LOCATION_MZONE, 1, POS_FACEDOWN_DEFENSE) -- Peat Cutter Osk

Debug.ReloadFieldEnd()
Debug.ShowHint("Get both monsters up before the battle.")
aux.BeginPuzzle()

--[[
Solution:
Change Rookery Duelist to Attack Position and Flip Summon Peat Cutter Osk.
Attack with both monsters.
]]
-- > turn Rookery
-- > turn Peat Cutter
-- > attack with Rookery
-- > attack with Peat Cutter
