-- Mazegild Chandelier
local s = GetID()

function s.initial_effect(c)
  aux.AddMazegildFurniture(c, {category = CATEGORY_TO_HAND, operation = function(e) if e:IsRelated(c) then Duel.SendToHand(c) end end})
end
