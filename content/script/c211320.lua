-- Thornwick, the Green Bailiff
local s = GetID()

local THORN = 0x11D4

function s.most(p)
  local thorns = Duel.GetCards(p, LOCATION_ONFIELD, LOCATION_ONFIELD):Sum(Card.GetCounter, THORN)
  return math.min(3, thorns, #Duel.Find(Card.IsCanBeEffectTarget, p, 0, LOCATION_ONFIELD))
end

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsFusionRace(RACE_PLANT) end, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DESTROY, possible = function(_, p) return s.most(p) > 0 end,
    cost = function(e, p)
      local numbers = {}
      for n = 1, s.most(p) do numbers[n] = n end
      e:SetLabel(Duel.AnnounceNumber(p, table.unpack(numbers)))
      local thorny = Duel.Find(function(card) return card:GetCounter(THORN) > 0 end, p, LOCATION_ONFIELD, LOCATION_ONFIELD)
      Duel.SelectCounters(p, thorny, THORN, e:GetLabel())
    end,
    target = function(e, p) e:AddTargets(Duel.Select(SELECT_DESTROY, p, Card.IsCanBeEffectTarget, 0, LOCATION_ONFIELD, e:GetLabel())) end,
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
