--[[message
A monster lying sideways is in Defense Position. More ATK than its DEF destroys it, but its owner loses no life points.
Strength spent on a defender is wasted.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 1900, 0, 0)

-- you
Debug.AddCard(201300, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Hedge Witch's Cat
Debug.AddCard(201160, 0, 0, LOCATION_MZONE, 1, POS_FACEUP_ATTACK) -- Night Post Rider

-- your opponent
Debug.AddCard(201040, 1, 1, LOCATION_MZONE, 2, POS_FACEUP_DEFENSE) -- Lantern Moth

Debug.ReloadFieldEnd()
Debug.ShowHint("Strength spent on a defender is wasted.")
aux.BeginPuzzle()

--[[
Solution:
Attack Lantern Moth with Hedge Witch's Cat.
Attack directly with Night Post Rider.
]]
-- > attack with Hedge Witch
-- > attack with Night Post
