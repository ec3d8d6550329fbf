-- Valorn Pony
local s = GetID()

function s.trotBack(e, p)
  local wayfarer = Duel.Find(aux.IsWayfarer, p, LOCATION_MZONE):First()
  if wayfarer and e:IsRelated(e:GetHandler()) then Duel.Equip(e:GetHandler(), wayfarer) end
end

function s.initial_effect(c)
  aux.AddEquip(c)
  c:RegisterEffect(Effect.Ignition({
    count = 1, key = 1, condition = function() return c:GetEquipTarget() ~= nil and c:GetEquipTarget():IsToken() end,
  }, aux.ReturnsToHand(nil, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2, category = CATEGORY_ITSELF, operation = s.trotBack,
    possible = function(e, p) return aux.HasWayfarer(e, p) and Duel.CountFreeZones(p, LOCATION_SZONE) > 0 end,
  })
end
