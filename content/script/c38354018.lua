-- Quarry Gun
local s = GetID()

s.detach = aux.DetachCost(1)

function s.isInRange(card) return aux.IsInBackRow(card) and card:IsCanBeEffectTarget() end

function s.load(e, p)
  local materials = e:GetHandler():GetOverlayGroup()
  local most = math.min(#materials, #Duel.Find(s.isInRange, p, 0, LOCATION_SZONE))
  local shots = Duel.SelectFrom(p, materials, 1, most, SELECT_DETACH_MATERIAL)
  e:SetLabel(#shots)
  Duel.SendToGrave(shots)
end

function s.aim(e, p) e:AddTargets(Duel.Select(SELECT_DESTROY, p, s.isInRange, 0, LOCATION_SZONE, e:GetLabel())) end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 10, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    desc = 2, count = 1, category = CATEGORY_DESTROY, cost = {can = s.detach.can, act = s.load},
    target = {can = aux.Exists(s.isInRange, 0, LOCATION_SZONE), act = s.aim}, operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
